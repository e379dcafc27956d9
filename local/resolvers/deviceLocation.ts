import type { Resolvers } from './types';

export const deviceLocation: Resolvers = {
  Query: { deviceLocation: (_, __, { state }) => state.deviceLocation },
};
