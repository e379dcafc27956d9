import { indicatorsOf, toPublicProfile } from '../directory/records';
import { findTowns, searchPractices } from '../directory/search';
import type { State } from '../seed';
import { catalogue, treatmentAreas } from '../seed/directory/catalogue';
import type { Resolvers } from './types';

const bySlug = (state: State, slug: string) => Object.values(state.practices).find((one) => one.slug === slug);

export const resolvers: Resolvers = {
  Query: {
    providerSearch: (_, search, { state }) => searchPractices(Object.values(state.practices), search),
    providerProfileProducts: () => Object.entries(catalogue).map(([id, product]) => ({ id, ...product })),
    providerProfileTreatmentAreas: () => Object.entries(treatmentAreas).map(([id, name]) => ({ id, name })),
    providerSearchIndicators: (_, { profileSlug }, { state }) => {
      const practice = bySlug(state, profileSlug);
      return practice && { nodes: indicatorsOf(practice) };
    },
    locationPublicProfileBySlug: (_, { slug }, { state }) => {
      const practice = bySlug(state, slug);
      return practice && toPublicProfile(practice);
    },
    zipCodeSearch: (_, { keyword, limit }) => ({ nodes: findTowns(keyword).slice(0, limit) }),
  },
  Mutation: {
    directoryConsultationRequestCreate: (_, { input }, { state }) => {
      const practice = bySlug(state, input.profileSlug);
      if (!practice || practice.hidesForm) {
        const error = {
          code: 'CONSULTATION_NOT_OFFERED',
          message: `${input.profileSlug} takes no consultation requests`,
          friendlyMessage: 'This provider does not take consultation requests online.',
        };
        return { __typename: 'DirectoryConsultationRequestCreateError', error };
      }
      state.consultationRequests.push({ ...input });
      return { __typename: 'DirectoryConsultationRequestCreateSuccess', consultationRequest: input };
    },
  },
};
