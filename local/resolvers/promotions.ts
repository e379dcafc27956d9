import type { State } from '../seed';
import { shareOf } from '../seed/cast';
import { loggedIn, type Resolvers } from './types';

const productsOf = (promotion: State['promotions'][string], { products }: State) =>
  promotion.productIds.map((id) => {
    const product = products[id];
    if (!product) throw new Error(`The promotion ${promotion.id} names the product ${id}, which the state lacks`);
    return product;
  });

export const resolvers: Resolvers = {
  ConsumerLoyalty: {
    promotions: (_, __, { state, member }) =>
      shareOf(state.heldPromotions, loggedIn(member), []).map(({ promotionId }) => state.promotions[promotionId]),
  },
  PatientPromotion: {
    productsConnection: (promotion, _, { state }) => ({
      edges: productsOf(promotion, state).map((node) => ({ node })),
    }),
    isisConnection: (promotion, _, { state }) => ({
      isis: productsOf(promotion, state).map((product) => product.safetyInformation),
    }),
  },
  MarkdownText: { source: (text: string) => text },
};
