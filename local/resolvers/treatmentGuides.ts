import type { TreatmentGuide } from '../seed/treatmentGuides';
import { safetyInformationOf } from './products';
import type { Resolvers } from './types';

export const resolvers: Resolvers = {
  Query: {
    treatmentGuideBySlug: (_, { slug }, { state }) =>
      Object.hasOwn(state.treatmentGuides, slug) ? state.treatmentGuides[slug] : null,
  },
  TreatmentGuide: {
    content: ({ treatmentHero, factSheet, intro, questions, brandIds }: TreatmentGuide, _, { state }) => {
      const nodes = safetyInformationOf(brandIds, state).isis.map(({ consumerContent }) => consumerContent);
      return {
        __typename: 'TreatmentGuideContentLongForm',
        treatmentHero,
        factSheet,
        questionSheet: {
          sections: [
            { content: { __typename: 'QuestionSheetSectionContentIntro', ...intro } },
            { content: { __typename: 'QuestionSheetSectionContentFaq', ...questions } },
          ],
        },
        isis: { nodes },
        legal: {
          title: { format: 'PLAINTEXT', source: 'Important Safety Information' },
          main: { format: 'MARKDOWN', source: nodes.map(({ main }) => main).join('\n\n') },
        },
      };
    },
  },
};
