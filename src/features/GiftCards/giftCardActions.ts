import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';

import { isNetworkError } from '@/services/connectivity/isNetworkError';
import type { ApiError } from '@/services/graphql/answers';
import { logInfo, logWarn } from '@/services/logging/log';
import { WALLET_PROFILE_QUERY } from '@/services/wallet/documents';
import { refreshWallet } from '@/services/wallet/refreshWallet';

import { formatGiftCardCode } from './giftCardOverview';
import { ADD_GIFT_CARD_TO_WALLET_MUTATION, REMOVE_GIFT_CARD_MUTATION, SHARE_GIFT_CARD_MUTATION } from './operations';

export type Failure = {
  ok: false;
  error: Error;
  /** Set where the server answered, but not with a success; absent where the request itself failed. */
  refusal?: ApiError;
};

export type Outcome<Value> = { ok: true; value: Value } | Failure;

/** After a change: both of the wallet's documents, waited for; or the older one, in the background. */
export type WalletRefresh = 'awaited' | 'background';

export const FAILURE_TEXTS = {
  add: 'The gift card was not added. Please try again later.',
  remove: 'The gift card was not removed. Please try again later.',
  send: 'The gift card was not sent. Please try again later.',
};

const fetchPolicy = 'no-cache';

function refused(
  answer: { __typename: string; error?: ApiError | null } | null | undefined,
  fallback: string,
): Failure {
  return { ok: false, error: new Error(answer?.error?.message || fallback), refusal: answer?.error ?? {} };
}

function createGiftCardActions(client: ApolloClient, refresh: WalletRefresh) {
  /** The answer has decided: whether the wallet loads afterwards changes nothing about it. */
  async function done<Value>(value: Value, goneCardId?: string): Promise<Outcome<Value>> {
    if (goneCardId) client.cache.evict({ id: client.cache.identify({ __typename: 'GiftCard', id: goneCardId }) });
    if (refresh === 'awaited') await refreshWallet(client);
    else void refreshWallet(client, [WALLET_PROFILE_QUERY]);
    return { ok: true, value };
  }

  function failed(error: unknown): Failure {
    // The change may have been made and only its answer lost: the wallet must not go on showing a dead code.
    if (isNetworkError(error)) void refreshWallet(client);
    return { ok: false, error: error instanceof Error ? error : new Error(String(error)) };
  }

  return {
    add: (code: string) =>
      client
        .mutate({
          mutation: ADD_GIFT_CARD_TO_WALLET_MUTATION,
          variables: { code: formatGiftCardCode(code) },
        })
        .then(({ data }) => {
          const answer = data?.giftCardCreate;
          const card = answer?.__typename === 'GiftCardCreateSuccess' ? answer.giftcard : undefined;
          return card?.id ? done(card) : refused(answer, 'Error while adding gift card');
        }, failed),

    remove: (cardId: string) =>
      client.mutate({ mutation: REMOVE_GIFT_CARD_MUTATION, variables: { cardId }, fetchPolicy }).then(({ data }) => {
        const answer = data?.giftCardRemove;
        const isRemoved = answer?.__typename === 'GiftCardRemoveSuccess' && answer.success;
        return isRemoved ? done(null, cardId) : refused(answer, 'Could not remove gift card');
      }, failed),

    send: (cardId: string, emailAddress: string) =>
      client
        .mutate({ mutation: SHARE_GIFT_CARD_MUTATION, variables: { cardId, emailAddress }, fetchPolicy })
        .then(({ data }) => {
          const answer = data?.giftCardShare;
          const isSent = answer?.__typename === 'GiftCardShareSuccess' && answer.success;
          return isSent ? done(null, cardId) : refused(answer, 'Error while sharing gift card');
        }, failed),
  };
}

/** Adds, removes and sends. None of them throws: each answers with a success or a failure. */
export function useGiftCardActions(refresh: WalletRefresh = 'awaited') {
  const client = useApolloClient();
  return createGiftCardActions(client, refresh);
}

const TRAY_LOGS = {
  addGiftCardFromEmail: ['useAddGiftCardFromEmail', 'Gift Card could not be added.'],
  addGiftCardToWallet: ['AddGiftCardCodeDialog', 'Gift Card could not be added.'],
  removeGiftCardFromWallet: ['RemoveGCTrayContent', 'Gift Card could not be removed.'],
  shareGiftCard: ['SendAsGiftDialog', 'Gift Card could not be shared.'],
} as const;

export function logOutcome(name: keyof typeof TRAY_LOGS, outcome: Outcome<unknown>) {
  const [component, friendlyMessage] = TRAY_LOGS[name];
  if (outcome.ok) return logInfo(`${name}--lyt-fe`, { tags: { action: 'onCompleted', component } });
  const { message: errorMessage, stack: stacktrace } = outcome.error;
  logWarn(`${name}--lyt-fe`, {
    tags: { action: 'onError', component, context: { friendlyMessage }, errorMessage, stacktrace },
  });
}
