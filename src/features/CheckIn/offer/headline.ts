import { getBrandSlug, getConsumerFriendlyBrandName, type SafetyRecord } from '@/features/Offers/offerBrands';
import { promotionValue } from '@/shared/format/offerValue';

export type HeadlineSource = {
  value?: { unit: string | null; quantity: number | null } | null;
  isisConnection?: { isis: readonly SafetyRecord[] } | null;
  productsConnection?: { edges: readonly { node: { internalName: string | null } }[] } | null;
};

type Headline = {
  kind: 'point-multiplier' | 'point-bonus' | 'ondira-double-offer' | 'value';
  lead: string;
  highlight?: string;
};

const ANY_WIN: Headline = {
  kind: 'value',
  lead: 'Congrats, it’s a win!\nTalk with your provider today to redeem this offer.',
};

const treatedWith = (names: string) => `Get treated with ${names} and earn`;

/** What a won offer is worth, in words. */
export function headlineOf({ value, isisConnection, productsConnection }: HeadlineSource): Headline {
  const { unit, quantity } = value ?? {};
  if (!unit || typeof quantity !== 'number') return ANY_WIN;

  const lead = treatedWith(getConsumerFriendlyBrandName(isisConnection?.isis));
  if (unit === 'point-multiplier') {
    return { kind: unit, lead, highlight: quantity === 2 ? 'double points' : `${quantity}x points` };
  }
  if (unit === 'point-bonus') return { kind: unit, lead, highlight: `${quantity} bonus points` };

  const products = productsConnection?.edges.map(({ node }) => node.internalName) ?? [];
  if (products.length !== 2 || getBrandSlug(isisConnection?.isis) !== 'consumer_ondira') return ANY_WIN;
  return {
    kind: 'ondira-double-offer',
    lead: treatedWith(products.join(' or ')),
    highlight: promotionValue({ unit, quantity }) + (unit.includes('dollar') ? ' off' : ''),
  };
}
