import {
  CombinedGraphQLErrors,
  type ApolloClient,
  type DocumentNode,
  type WatchQueryFetchPolicy,
} from '@apollo/client';
import { useEffect, useState } from 'react';

/** An answer that nobody has taken by then is no longer new. */
const FRESH_MS = 60_000;

const askedAhead = new Map<unknown, { answer: Promise<unknown>; time: number; isUnanswered?: boolean }>();

/** Keeps an answer for a screen that is about to open. After a failure the screen asks by itself. */
export function keepAhead(key: unknown, answer: Promise<unknown>) {
  const ahead = { answer, time: Date.now(), isUnanswered: false };
  answer.catch((error) => (ahead.isUnanswered = !CombinedGraphQLErrors.is(error)));
  askedAhead.set(key, ahead);
}

/** True once the request has ended without a word from the API: what is shown only with its answer can wait. */
export const isUnansweredAhead = (key: unknown) => Boolean(askedAhead.get(key)?.isUnanswered);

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
