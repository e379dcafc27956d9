import { mapISISlugToContentfulBrandId } from '@vesk/content/brandCodeIds';
import { canNameBrands } from '@vesk/content/isiTemplates';
import type { ImportantSafetyInformation } from '@vesk/content/types';

import { CardType } from '@/components/walletCard/cardTypes';
import { unreadable } from '@/services/graphql/gapsLink';
import type { CatalogueBrand, WalletGiftCard } from '@/services/wallet/documents';
import { getGiftCardImage } from '@/shared/format/giftCardImages';
import { ALL_BRANDS, BRANDS_TO_CONTENTFUL_MAP, getBrandCodeIdFromBrandName } from '@/shared/wallet/brands';
import { getLogoURLFromConsumerBrand } from '@/shared/wallet/cardArt';

type GiftCard = Partial<WalletGiftCard>;
type Catalogue = readonly CatalogueBrand[];

export type GiftCardOverview = ReturnType<typeof mapPayloadToGiftCardProps>;

export const centsToValue = (cents?: number | null) => `$${(cents || 0) / 100}`;

function brandsOfRule(card: GiftCard | undefined, catalogue: Catalogue) {
  const rule = card?.redemptionRulesConnection?.ruleSet;
  switch (rule?.__typename) {
    case 'AtLeastOneBrandRedemptionRule':
      return rule.brandIds.map((id) => catalogue.find((brand) => brand.id === id));
    case 'AtLeastOneProductRedemptionRule':
      // Despite their name, these are the ids of variants.
      return rule.productIds.map((id) =>
        catalogue.find(({ products }) => products.some(({ variants }) => variants.some((one) => one.id === id))),
      );
    default:
      return [];
  }
}

/** Blank where it can't be read: the card isn't worth nothing. */
export const giftCardValue = ({ valueInCents }: Pick<GiftCard, 'valueInCents'>) =>
  valueInCents === null ? '' : centsToValue(valueInCents);

/** The code ids of the brands that a card's rule names, as far as the catalogue knows them. */
export function getBrandsFromGiftCard(card: GiftCard | undefined, catalogue: Catalogue) {
  return [...new Set(brandsOfRule(card, catalogue).flatMap((brand) => getBrandCodeIdFromBrandName(brand?.name) ?? []))];
}

/** Only a rule that names products can keep a card from being spent on these. */
export function isGiftCardAvailable(card: GiftCard, productIds: string[]) {
  const rule = card.redemptionRulesConnection?.ruleSet;
  return (
    rule?.__typename !== 'AtLeastOneProductRedemptionRule' || rule.productIds.some((id) => productIds.includes(id))
  );
}

/** A gift card as the wallet's section shows it. */
export function mapGiftCardToGiftCardOverview(card: GiftCard, catalogue: Catalogue, index: number) {
  const [firstBrand] = getBrandsFromGiftCard(card, catalogue);
  const value = giftCardValue(card);
  return {
    index,
    id: card.id,
    code: card.code ?? undefined,
    cardBackgroundImageUrl: getGiftCardImage(card.imageUrl),
    value,
    label: card.displayName ? [card.displayName, value].filter(Boolean).join(', ') : undefined,
    topLogoUrl: getLogoURLFromConsumerBrand(firstBrand && BRANDS_TO_CONTENTFUL_MAP[firstBrand].isiSlug, 'dark'),
    type: CardType.GiftCards,
  };
}

/** The same with what the gift cards' own screen tells about it. */
export function mapPayloadToGiftCardProps(card: GiftCard, catalogue: Catalogue, index: number) {
  const overview = mapGiftCardToGiftCardOverview(card, catalogue, index);
  const brandCodeIds = getBrandsFromGiftCard(card, catalogue);
  const rules = card.redemptionRulesConnection;
  // Without the connection the rule could not be read.
  const isForAllBrands = rules !== null && !rules?.ruleSet;
  return {
    ...overview,
    id: overview.id ?? '',
    code: overview.code ?? '',
    descriptionValue: overview.value,
    isLast: false,
    brands: brandCodeIds.join(', ') || ALL_BRANDS,
    /** Absent where the card is good for all; empty while its own can't be told. */
    brandCodeIds: isForAllBrands ? undefined : brandCodeIds,
    isiSlugs: card.isisConnection?.isis.map(({ consumerContent }) => consumerContent?.slug ?? undefined) ?? [],
  };
}

/** What names its products goes while one of them can't be named: its code and its value are hers all the same. */
export function withNameableProducts<Card extends GiftCard>(card: Card, isiData?: ImportantSafetyInformation): Card {
  const slugs = card.isisConnection?.isis.flatMap(({ consumerContent }) => consumerContent?.slug ?? []);
  const isForAllBrands = card.redemptionRulesConnection?.ruleSet === null;
  if (isForAllBrands || canNameBrands(isiData, mapISISlugToContentfulBrandId(slugs))) return card;
  const ruleSet = { __typename: 'AtLeastOneBrandRedemptionRule' as const, brandIds: [] };
  const terms = card.terms && unreadable('the terms');
  const bare = { displayName: null, imageUrl: null, isisConnection: null, redemptionRulesConnection: { ruleSet } };
  return { ...card, ...bare, terms };
}

/** The code as the API takes it. */
export const formatGiftCardCode = (code: string) => code.trim().toUpperCase();

/** A card that came as a gift has a code of four groups that begins with "GG". */
export const getGiftCardActivationType = ({ code }: { code?: string | null }) =>
  code?.startsWith('GG') && code.split('-').length === 4 ? 'GIVEN' : 'PURCHASED';

/** Whole dollars, for analytics. */
export const getGiftCardValue = (cents?: number | null) =>
  cents && Number.isInteger(cents) && cents > 0 ? Math.trunc(cents / 100) : 0;

export const getOfferBrands = (records?: readonly { name?: string | null }[] | null) =>
  (records ?? []).map(({ name }) => name ?? undefined);
