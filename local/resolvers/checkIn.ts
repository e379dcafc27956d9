import { GraphQLError } from 'graphql';

import { shareOf } from '../seed/cast';
import { inDays, now } from '../seed/dates';
import type { HeldPromotion } from '../seed/promotions';
import { offerOf } from './promotions';
import { loggedIn, type Context, type Resolvers } from './types';

type Place = { promotionId: string | null };

const POLLS_UNTIL_DECIDED = 2;

const holdingsOf = ({ state, member }: Context) => shareOf(state.heldPromotions, loggedIn(member), []);

const findHeld = (promotionId: string, context: Context) =>
  holdingsOf(context).find((one) => one.promotionId === promotionId);

function win(promotionId: string, context: Context) {
  const hours = context.state.prizes[promotionId]?.validForHours ?? 24;
  const held: HeldPromotion = {
    promotionId,
    redeemedAt: null,
    term: { startAt: now(), expiration: inDays(hours / 24) },
  };
  holdingsOf(context).push(held);
  return held;
}

/** The first check-in at a place wins its offer; later ones find it claimed or redeemed. */
function checkIn(kind: 'UserCheckInToEvent' | 'UserCheckInToPractice', place: Place | undefined, context: Context) {
  const { member, state } = context;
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

  const held = findHeld(promotionId, context);
  if (!held && state.prizes[promotionId]?.claim) {
    const id = `claim-${Object.keys(state.claims).length + 1}`;
    state.claims[id] = { memberId: member.id, promotionId, polls: 0 };
    return { __typename: `${kind}Pending`, optInPromotionClaimId: id, reward: null };
  }
  const status = held ? (held.redeemedAt ? 'ALREADY_REDEEMED' : 'ALREADY_CLAIMED') : 'CLAIMED';
  const promotion = offerOf(held ?? win(promotionId, context), context);
  return { __typename: `${kind}Success`, reward: { promotion, status } };
}

export const resolvers: Resolvers = {
  Query: {
    optInPromotionClaimRequest(_, { id }, context) {
      const claim = context.state.claims[id];
      if (claim?.memberId !== loggedIn(context.member).id) return null;
      claim.polls += 1;
      if (claim.polls < POLLS_UNTIL_DECIDED) return { __typename: 'OptInPromotionClaimPending', id };
      if (context.state.prizes[claim.promotionId]?.claim === 'fails') {
        return { __typename: 'OptInPromotionClaimFailed', id, reason: 'The last of these offers has been claimed.' };
      }
      const held = findHeld(claim.promotionId, context) ?? win(claim.promotionId, context);
      return { __typename: 'OptInPromotionClaimCompleted', id, promotion: offerOf(held, context) };
    },
  },
  Mutation: {
    userCheckInToEvent: (_, { input }, context) =>
      checkIn('UserCheckInToEvent', context.state.events[input.eventSlug], context),
    userCheckInToPracticeV2: (_, { input }, context) =>
      checkIn('UserCheckInToPractice', context.state.practices[input.shipToAccountNumber], context),
  },
};
