import { GraphQLError } from 'graphql';

import { shareOf } from '../seed/cast';
import type { Context, Resolvers } from './types';

type Place = { promotionId: string | null };

/** The first check-in at a place wins its offer; later ones find it claimed or redeemed. */
function checkIn(
  kind: 'UserCheckInToEvent' | 'UserCheckInToPractice',
  place: Place | undefined,
  { member, state }: Context,
) {
  if (!member) throw new GraphQLError('You must be logged in to check in.');
  if (!place) {
    const error = {
      code: 'NOT_FOUND',
      message: `${kind}: not found`,
      friendlyMessage: 'We could not find this location. Please ask your provider for help.',
    };
    return { __typename: `${kind}Error`, error };
  }
  const { promotionId } = place;
  if (!promotionId) return { __typename: `${kind}Success`, reward: null };

  const holdings = shareOf(state.heldPromotions, member, []);
  const held = holdings.find((one) => one.promotionId === promotionId);
  if (!held) holdings.push({ promotionId, redeemedAt: null });
  const status = held ? (held.redeemedAt ? 'ALREADY_REDEEMED' : 'ALREADY_CLAIMED') : 'CLAIMED';
  return { __typename: `${kind}Success`, reward: { promotion: state.promotions[promotionId], status } };
}

export const resolvers: Resolvers = {
  Mutation: {
    userCheckInToEvent: (_, { input }, context) =>
      checkIn('UserCheckInToEvent', context.state.events[input.eventSlug], context),
    userCheckInToPracticeV2: (_, { input }, context) =>
      checkIn('UserCheckInToPractice', context.state.practices[input.shipToAccountNumber], context),
  },
};
