import { shareOf } from '../seed/cast';
import { NO_POINTS, type Points } from '../seed/points';
import { loggedIn, type Resolvers } from './types';

export const resolvers: Resolvers = {
  ConsumerLoyalty: { points: (_, __, { state, member }) => shareOf(state.points, loggedIn(member), NO_POINTS) },
  LoyaltyPoints: {
    id: (_, __, { member }) => `points-${loggedIn(member).internalId}`,
    nextTier: ({ tier }: Points) => (tier === 'MEMBER' ? 'KESTRIN' : null),
  },
};
