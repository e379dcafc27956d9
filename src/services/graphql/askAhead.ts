import type { ApolloClient, DocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useEffect, useState } from 'react';

/** An answer that nobody has taken by then is no longer new. */
const FRESH_MS = 60_000;

const askedAhead = new Map<unknown, { answer: Promise<unknown>; time: number }>();

/** Keeps an answer for a screen that is about to open. After a failure the screen asks by itself. */
export function keepAhead(key: unknown, answer: Promise<unknown>) {
  answer.catch(() => {});
  askedAhead.set(key, { answer, time: Date.now() });
}

function findAhead(key: unknown) {
  const { answer, time = 0 } = askedAhead.get(key) ?? {};
  return Date.now() - time < FRESH_MS ? answer : undefined;
}

/** The first to ask takes the answer, or waits for it. */
export function takeAhead<Answer>(key: unknown) {
  const answer = findAhead(key) as Promise<Answer> | undefined;
  askedAhead.delete(key);
  return answer;
}

/** Sends a query without variables. The screen finds its answer in the cache. */
export const askAhead = (client: ApolloClient, query: DocumentNode) =>
  keepAhead(query, client.query({ query, fetchPolicy: 'network-only' }));

/** The first to open takes the answer that was asked for ahead, or joins the request under way; all others ask anew. */
export function useFetchPolicy(query: DocumentNode, usualPolicy: WatchQueryFetchPolicy): WatchQueryFetchPolicy {
  const [wasAskedAhead] = useState(() => Boolean(findAhead(query)));
  useEffect(() => void askedAhead.delete(query), [query]);
  return wasAskedAhead ? 'cache-first' : usualPolicy;
}
