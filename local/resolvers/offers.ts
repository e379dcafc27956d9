import { GraphQLError } from 'graphql';

import { rowOf } from '../seed/rows';
import { offersOf } from './promotions';
import { loggedIn, type Resolvers } from './types';

const heldOffers = (context: Parameters<typeof offersOf>[0]) =>
  offersOf(context, ['ACTIVE', 'EXPIRED', 'REDEEMED', 'CANCELLED']);

export const resolvers: Resolvers = {
  Query: {
    promotion(_, { id }, context) {
      const offer = heldOffers(context).find((held) => held.id === id);
      if (!offer) throw new GraphQLError('Promotion not found');
      return offer;
    },
  },
  Mutation: {
    patientPromotionSelect(_, { input: { promotionId } }, { state, member }) {
      const selection = state.perkSelections[loggedIn(member).id];
      if (!selection || !state.perkPromotionIds.includes(promotionId)) {
        return { __typename: 'PromotionSelectError', error: { code: 'NOT_ELIGIBLE', message: 'Not eligible' } };
      }
      const earlier = selection.promotionId;
      selection.promotionId = promotionId;
      const laterStatus = earlier === promotionId ? 'REJECTED_ALREADY_CLAIMED' : 'UPDATED_EXISTING';
      return { __typename: 'PromotionSelectSuccess', status: earlier ? laterStatus : 'CREATED_NEW' };
    },
    providerMarketingCampaignCreateContactLink(_, { input }, context) {
      const practiceId = heldOffers(context).find(({ campaignId }) => campaignId === input.campaign_id)?.practiceId;
      if (!practiceId) {
        const error = { code: 'NOT_FOUND', message: 'Campaign not found' };
        return { __typename: 'ProviderMarketingCampaignCreateContactLinkFailure', error };
      }
      const { phoneNumber } = rowOf(context.state.practices, practiceId).contact;
      return { __typename: 'ProviderMarketingCampaignCreateContactLinkSuccess', shortLink: `sms:${phoneNumber}` };
    },
  },
};
