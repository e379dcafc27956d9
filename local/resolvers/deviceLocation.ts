import type { Resolvers } from './types';

export const resolvers: Resolvers = {
  Query: { deviceLocation: (_, __, { state }) => state.deviceLocation },
};
