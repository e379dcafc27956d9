import { shareOf } from '../seed/cast';
import { NO_POINTS } from '../seed/points';
import { loggedIn, type Resolvers } from './types';

export const resolvers: Resolvers = {
  ConsumerLoyalty: { points: (_, __, { state, member }) => shareOf(state.points, loggedIn(member), NO_POINTS) },
};
