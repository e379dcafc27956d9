import type { GraphQLFormattedError } from 'graphql';

/** Whether the content service tells of an entry that others name, and that isn't published. */
export function isBrokenLink({ extensions }: GraphQLFormattedError) {
  const details = extensions?.contentful;
  return typeof details === 'object' && details !== null && 'code' in details && details.code === 'UNRESOLVABLE_LINK';
}
