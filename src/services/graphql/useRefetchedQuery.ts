import type { TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

/**
 * For a query that mutations fetch again. While its request runs, a query doesn't follow the cache and would show
 * what the mutation has just replaced, so the data are read from the cache itself.
 */
export function useRefetchedQuery<Data>(
  document: TypedDocumentNode<Data, Record<string, never>>,
  fetchPolicy: WatchQueryFetchPolicy = 'cache-first',
) {
  const { loading, error } = useQuery(document, { fetchPolicy });
  const { data } = useQuery(document, { fetchPolicy: 'cache-only' });
  return { data, loading, error };
}
