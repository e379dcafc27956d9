import { initGraphQLTada } from 'gql.tada';

import type { introspection } from '../../../schema/content-env';

/** Writes documents for the content service; their types come from its schema. */
export const graphql = initGraphQLTada<{ introspection: introspection }>();

export { readFragment } from 'gql.tada';
export type { FragmentOf, ResultOf, VariablesOf } from 'gql.tada';
