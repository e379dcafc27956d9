import { enqueueActions, setup } from 'xstate';

import { returnToPaymentPlansScreen, returnToWalletPaymentPlans } from '@/features/PaymentPlans/destinations';
import {
  announceApplicationUpdate,
  updateFinancingApplicationFragment,
  type ApplicationUpdate,
} from '@/features/PaymentPlans/financingUpdates';
import type { logError } from '@/services/logging/log';

export const refreshExpiredFinancingMachineStates = {
  loadingWebView: 'loadingWebView',
  refreshingApplication: 'refreshingApplication',
  done: 'done',
  error: 'error',
} as const;

export const refreshExpiredFinancingMachineEventNames = {
  CherryApplicationUpdate: 'CHERRY_APPLICATION_UPDATE',
  Done: 'DONE',
  WebViewInternalError: 'WEB_VIEW_INTERNAL_ERROR',
  WebViewLoaded: 'WEB_VIEW_LOADED',
} as const;

export type RefreshEvent =
  | { type: 'CHERRY_APPLICATION_UPDATE'; data: ApplicationUpdate }
  | { type: 'DONE' | 'WEB_VIEW_INTERNAL_ERROR' | 'WEB_VIEW_LOADED' };

type Input = { financingApplicationId?: string; webViewUrl?: string; logger?: { logError: typeof logError } };
type Context = Pick<Input, 'logger'> & {
  financingApplicationId: string;
  webViewUrl: string | null;
  cherryApplicationUpdates: ApplicationUpdate | null;
};

const FIELDS = ['availableBalanceInCents', 'borrowerStatus', 'expiresAt', 'status'] as const;

const isPending = ({ cherryApplicationUpdates }: Context) => cherryApplicationUpdates?.status === 'PENDING';

/** One visit of Cherry's refresh pages. */
export const refreshExpiredFinancingMachine = setup({
  types: {} as { context: Context; events: RefreshEvent; input: Input | undefined },
  actions: {
    updateFinancingApplication: enqueueActions(({ context, event, enqueue }) => {
      if (event.type !== 'CHERRY_APPLICATION_UPDATE') return;
      const { cherryApplicationUpdates: held, financingApplicationId: id } = context;
      if (held && FIELDS.every((field) => held[field] === event.data[field])) return;

      enqueue(() => updateFinancingApplicationFragment({ id, ...event.data }));
      enqueue.assign({ cherryApplicationUpdates: event.data });
    }),
    fireApplicationUpdatedEvent: ({ context }) => {
      if (isPending(context)) announceApplicationUpdate();
    },
    finalizeApplicationRefresh: ({ context }) =>
      isPending(context) ? returnToWalletPaymentPlans() : returnToPaymentPlansScreen(),
    logError: ({ context, event }) =>
      context.logger?.logError('cherryFinancingRefreshMachine--pf-fe', {
        tags: { component: 'refreshExpiredFinancingMachine', action: event.type },
      }),
  },
}).createMachine({
  id: 'refreshExpiredFinancingMachine',
  context: ({ input: { financingApplicationId = '', webViewUrl = null, logger } = {} }) => ({
    cherryApplicationUpdates: null,
    financingApplicationId,
    webViewUrl,
    logger,
  }),
  initial: 'loadingWebView',
  states: {
    loadingWebView: { on: { DONE: 'done', WEB_VIEW_LOADED: 'refreshingApplication' } },
    refreshingApplication: {
      on: {
        CHERRY_APPLICATION_UPDATE: { actions: 'updateFinancingApplication' },
        DONE: { target: 'done', actions: 'fireApplicationUpdatedEvent' },
        WEB_VIEW_INTERNAL_ERROR: 'error',
      },
    },
    error: { entry: 'logError', on: { DONE: 'done' } },
    done: { type: 'final', entry: 'finalizeApplicationRefresh' },
  },
});
