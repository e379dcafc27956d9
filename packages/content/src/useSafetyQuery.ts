import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEffect } from 'react';

import { useTryAgain } from '@/services/connectivity/useTryAgain';

const RETRY_INTERVAL = 10_000;

type Entry = Record<string, { items?: unknown[] } | null | undefined> | null;

/** What isn't published is null, alone or in its list. */
const lacksEntry = (data: object = {}) =>
  Object.values(data).some(
    (entry: Entry) => !entry || Object.values(entry).some((collection) => collection?.items?.includes(null)),
  );

/**
 * Asks again after a failure: one lost answer must not leave a page without its safety information. Nor may a later one
 * take away what has come.
 */
export function useSafetyQuery<Data extends object>(
  query: TypedDocumentNode<Data, Record<string, never>>,
  options: { client: ApolloClient; skip?: boolean },
) {
  const result = useQuery(query, { ...options, notifyOnNetworkStatusChange: false });
  const { refetch, startPolling, stopPolling } = result;
  const data = result.data ?? result.previousData;
  const error = data ? undefined : result.error;
  const hasFailed = Boolean(error);

  useEffect(() => {
    if (!hasFailed) return;
    startPolling(RETRY_INTERVAL);
    return stopPolling;
  }, [hasFailed, startPolling, stopPolling]);
  useTryAgain(lacksEntry(data), refetch);

  return { data, error, loading: result.loading };
}
