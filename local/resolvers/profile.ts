import type { Member } from '../seed';
import type { Resolvers } from './types';

export const resolvers: Resolvers = {
  Query: { viewer: (_, __, { member }) => member },
  Viewer: {
    profile: (member: Member) => ({ __typename: 'ConsumerProfile', ...member, id: member.profileId }),
    patient: ({ internalId }: Member) => ({ id: `patient-${internalId}` }),
  },
  ConsumerProfile: { address: ({ zipCode }: Member) => ({ zipCode }) },
};
