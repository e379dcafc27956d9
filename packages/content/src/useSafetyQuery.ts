import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEffect } from 'react';

const RETRY_INTERVAL = 10_000;

/** Asks again after a failure: one lost answer must not leave a page without its safety information. */
export function useSafetyQuery<Data>(
  query: TypedDocumentNode<Data, Record<string, never>>,
  options: { client: ApolloClient; skip?: boolean },
) {
  const result = useQuery(query, { ...options, notifyOnNetworkStatusChange: false });
  const { error, startPolling, stopPolling } = result;
  const hasFailed = Boolean(error);

  useEffect(() => {
    if (!hasFailed) return;
    startPolling(RETRY_INTERVAL);
    return stopPolling;
  }, [hasFailed, startPolling, stopPolling]);

  return result;
}
