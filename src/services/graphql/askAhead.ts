import type { ApolloClient, DocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useEffect, useState } from 'react';

const askedAhead = new Set<DocumentNode>();

/** Sends a query without variables for a screen that is about to open. After a failure the screen asks by itself. */
export function askAhead(client: ApolloClient, query: DocumentNode) {
  askedAhead.add(query);
  client.query({ query, fetchPolicy: 'network-only' }).catch(() => {});
}

/** The first to open takes the answer that was asked for ahead, or joins the request under way; all others ask anew. */
export function useFetchPolicy(query: DocumentNode, usualPolicy: WatchQueryFetchPolicy): WatchQueryFetchPolicy {
  const [wasAskedAhead] = useState(() => askedAhead.has(query));
  useEffect(() => void askedAhead.delete(query), [query]);
  return wasAskedAhead ? 'cache-first' : usualPolicy;
}
