import { initGraphQLTada } from 'gql.tada';

import type { introspection } from '../../../schema/content-env';

/** Writes documents for the content service; their types come from its schema. */
export const graphql = initGraphQLTada<{
  introspection: introspection;
  // A rich-text document or the record of a picture: whoever draws it names its form.
  scalars: { JSON: any; DateTime: string };
}>();

export type { ResultOf } from 'gql.tada';
