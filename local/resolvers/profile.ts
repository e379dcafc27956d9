import type { Member } from '../seed';
import type { Resolvers } from './types';

export const profile: Resolvers = {
  Query: { viewer: (_, __, { member }) => member },
  Viewer: { profile: (member: Member) => ({ __typename: 'ConsumerProfile', ...member, id: member.profileId }) },
  ConsumerProfile: { address: ({ zipCode }: Member) => ({ zipCode }) },
  ConsumerLoyalty: {
    points: ({ availablePoints }: Member['loyalty']) => ({ available: availablePoints }),
    promotions: (_, __, { member, state }) =>
      member?.promotions.map(({ promotionId }) => state.promotions[promotionId]),
  },
};
