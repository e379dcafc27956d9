import { getHumanReadableBrandName } from '@/shared/wallet/brands';

/** The safety information of one product that an offer covers. */
export type SafetyRecord = {
  name?: string | null;
  consumerContent?: { slug?: string | null } | null;
};

type Records = readonly SafetyRecord[] | null;

export const slugOf = (record?: SafetyRecord) => record?.consumerContent?.slug ?? undefined;

export const getBrandSlug = (records?: Records) => slugOf(records?.[0]);

export function getConsumerFriendlyBrandName(records?: Records) {
  const names = (records ?? []).map((record) => getHumanReadableBrandName(slugOf(record) ?? '') ?? record.name);
  return [...new Set(names)].filter(Boolean).join(', ');
}

/** The key of an offer's logo: its one brand, or the programme where it has several or none. */
export function deduceBrandSlugForVeskPromotion(records?: Records) {
  const [slug, another] = new Set((records ?? []).map(slugOf).filter(Boolean));
  return slug && !another ? slug : 'vesk';
}
