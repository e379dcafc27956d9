import type { State } from '../seed';
import type { GiftCard } from '../seed/giftCards';
import { safetyInformationOf } from './products';
import { loggedIn, type Context, type Resolvers } from './types';

export function giftCardsOf({ state, member }: Context) {
  const { id } = loggedIn(member);
  return Object.values(state.giftCards).filter(({ holderId }) => holderId === id);
}

function brandIdsOf({ rule }: GiftCard, { brands, products }: State) {
  if (!rule) return Object.keys(brands);
  if ('brandIds' in rule) return rule.brandIds;
  return Object.values(products)
    .filter(({ variants }) => variants.some(({ id }) => rule.variantIds.includes(id)))
    .map(({ brandId }) => brandId);
}

function ruleSetOf({ rule }: GiftCard) {
  if (!rule) return null;
  return 'brandIds' in rule
    ? { __typename: 'AtLeastOneBrandRedemptionRule', brandIds: rule.brandIds }
    : { __typename: 'AtLeastOneProductRedemptionRule', productIds: rule.variantIds };
}

export const resolvers: Resolvers = {
  Patient: { loyaltyProfile: (_, __, { member }) => ({ id: `loyalty-profile-${loggedIn(member).internalId}` }) },
  LoyaltyProfile: { giftCards: (_, __, context) => giftCardsOf(context) },
  ConsumerLoyalty: { giftCards: (_, __, context) => giftCardsOf(context) },
  GiftCard: {
    giftCardLedgerId: ({ id }: GiftCard) => `ledger-${id}`,
    isisConnection: (card: GiftCard, _, { state }) => safetyInformationOf(brandIdsOf(card, state), state),
    redemptionRulesConnection: (card: GiftCard) => ({ ruleSet: ruleSetOf(card) }),
  },
};
