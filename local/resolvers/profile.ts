import type { Member } from '../seed';
import type { Resolvers } from './types';

export const patientIdOf = ({ internalId }: Member) => `patient-${internalId}`;

export const toProfile = (member: Member) => ({ __typename: 'ConsumerProfile', ...member, id: member.profileId });

export const resolvers: Resolvers = {
  Query: { viewer: (_, __, { member }) => member },
  Viewer: {
    profile: toProfile,
    patient: (member: Member) => ({ id: patientIdOf(member) }),
  },
  ConsumerProfile: { address: ({ zipCode }: Member) => ({ zipCode }) },
};
