import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';

import { currentSession } from '@/services/auth/whileSessionLasts';
import type { ApiError } from '@/services/graphql/answers';
import { isApiRefusal } from '@/services/graphql/createApolloClient';
import { noteChange } from '@/services/graphql/freshnessLink';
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
  /** What the member may read. */
  text: string;
};

export type Outcome<Value> = { ok: true; value: Value } | Failure;

/** After a change: both of the wallet's documents, waited for; or the older one, in the background. */
export type WalletRefresh = 'awaited' | 'background';

type Change = 'added' | 'removed' | 'sent';

const refusalText = (change: Change) => `The gift card was not ${change}. Please try again later.`;
const lostAnswerText = (change: Change) =>
  `We could not confirm that the gift card was ${change}. Your Wallet will show whether it was.`;

const fetchPolicy = 'no-cache';

function refused(
  change: Change,
  answer: { __typename: string; error?: ApiError | null } | null | undefined,
  fallback: string,
): Failure {
  const refusal = answer?.error ?? {};
  return { ok: false, error: new Error(refusal.message || fallback), refusal, text: refusalText(change) };
}

/** By login, change and card: what may have been done, since only the answer was lost. */
const unconfirmed = new Set<string>();

function createGiftCardActions(client: ApolloClient, refresh: WalletRefresh) {
  /** The answer has decided: whether the wallet loads afterwards changes nothing about it. */
  async function done<Value>(value: Value, goneCardId?: string): Promise<Outcome<Value>> {
    if (goneCardId) client.cache.evict({ id: client.cache.identify({ __typename: 'GiftCard', id: goneCardId }) });
    if (refresh === 'awaited') await refreshWallet(client);
    else void refreshWallet(client, [WALLET_PROFILE_QUERY]);
    return { ok: true, value };
  }

  const failed =
    (change: Change) =>
    (error: unknown): Failure => {
      // The change may have been made and only its answer lost: the wallet must not go on showing a dead code.
      noteChange();
      void refreshWallet(client);
      return {
        ok: false,
        error: error instanceof Error ? error : new Error(String(error)),
        text: isApiRefusal(error) ? refusalText(change) : lostAnswerText(change),
      };
    };

  /** After a lost answer a refusal proves nothing: the server also refuses to do again what it has done. */
  const weigh =
    (change: Change, card: string) =>
    <Value>(outcome: Outcome<Value>): Outcome<Value> => {
      const key = `${currentSession()} ${change} ${card}`;
      const text = lostAnswerText(change);
      if (outcome.ok) unconfirmed.delete(key);
      else if (outcome.text === text) unconfirmed.add(key);
      else if (unconfirmed.has(key)) {
        void refreshWallet(client);
        return { ok: false, error: outcome.error, text };
      }
      return outcome;
    };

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
          return card?.id ? done(card) : refused('added', answer, 'Error while adding gift card');
        }, failed('added'))
        .then(weigh('added', formatGiftCardCode(code))),

    remove: (cardId: string) =>
      client
        .mutate({ mutation: REMOVE_GIFT_CARD_MUTATION, variables: { cardId }, fetchPolicy })
        .then(({ data }) => {
          const answer = data?.giftCardRemove;
          const isRemoved = answer?.__typename === 'GiftCardRemoveSuccess' && answer.success;
          return isRemoved ? done(null, cardId) : refused('removed', answer, 'Could not remove gift card');
        }, failed('removed'))
        .then(weigh('removed', cardId)),

    send: (cardId: string, emailAddress: string) =>
      client
        .mutate({ mutation: SHARE_GIFT_CARD_MUTATION, variables: { cardId, emailAddress }, fetchPolicy })
        .then(({ data }) => {
          const answer = data?.giftCardShare;
          const isSent = answer?.__typename === 'GiftCardShareSuccess' && answer.success;
          return isSent ? done(null, cardId) : refused('sent', answer, 'Error while sharing gift card');
        }, failed('sent'))
        .then(weigh('sent', cardId)),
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
