import type { ApolloClient } from '@apollo/client';

import { joinRunning } from '@/services/auth/whileSessionLasts';
import { noteChange } from '@/services/graphql/freshnessLink';

import { refreshWallet } from './refreshWallet';

const lastPresses = new Map<string, symbol>();

/**
 * Sends a change, or waits for the same one where that is on its way: she may have left its page and come back. Each
 * press gets the outcome, and only the last one tells of it: the pages of the others have gone.
 */
export async function changeOnce<Outcome extends object>(name: string, send: () => Promise<Outcome>) {
  const press = Symbol(name);
  lastPresses.set(name, press);
  const outcome = await joinRunning(name, send);
  return { ...outcome, isToldByLaterPress: lastPresses.get(name) !== press };
}

/** A request without an answer may have done its work, so what it may have changed is fetched again. */
export function refreshAfterLostAnswer(client: ApolloClient) {
  noteChange();
  return refreshWallet(client);
}

export const lostAnswerText = (change: string) =>
  `We could not confirm that ${change}. Your Wallet will show whether it was.`;
