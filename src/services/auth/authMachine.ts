import { assign, fromPromise, setup } from 'xstate';

import { reset } from '@/services/navigation/navigation';

import type { ResetLocation } from './AuthContext';
import { BiometricsSegmentEventType, biometricsService } from './biometricLogin';

export const authEvents = {
  LOGGED_IN: 'LOGGED_IN',
  NOT_LOGGED_IN: 'NOT_LOGGED_IN',
  LOGIN_STARTED: 'LOGIN_STARTED',
  LOGIN_SUCCESS: 'LOGIN_SUCCESS',
  LOGIN_ERROR: 'LOGIN_ERROR',
  LOGOUT_STARTED: 'LOGOUT_STARTED',
  BIOMETRICS_DONE: 'BIOMETRICS_DONE',
} as const;

export type AuthEvent =
  | { type: 'LOGGED_IN' | 'NOT_LOGGED_IN' | 'LOGIN_ERROR' | 'BIOMETRICS_DONE' }
  | { type: 'LOGIN_STARTED'; segmentEventType?: BiometricsSegmentEventType }
  | { type: 'LOGIN_SUCCESS'; sessionToken?: string }
  | { type: 'LOGOUT_STARTED'; signOutWithResetLocation?: ResetLocation };

type AuthMachineContext = {
  sessionToken: string | null;
  signOutWithResetLocation: ResetLocation | null;
  /** How the sign-in under way came about; a password sign-in does not say. */
  segmentEventType?: BiometricsSegmentEventType;
  /** The sign-in under way began over a login that still stands. */
  isOverLogin: boolean;
};

type ServiceInput = { context: AuthMachineContext; event: AuthEvent };

/** A step that the auth provider has to supply. */
const missing = (name: string) =>
  fromPromise<void, ServiceInput>(async () => {
    throw new Error(`The auth machine runs without "${name}"`);
  });

const toService = ({ context, event }: ServiceInput) => ({ context, event });

/** Decides whether the member is logged in, and navigates where a login or a logout ends. */
export const authMachine = setup({
  types: { context: {} as AuthMachineContext, events: {} as AuthEvent },
  actors: {
    startLogin: missing('startLogin'),
    startLogout: missing('startLogout'),
    finishLogout: missing('finishLogout'),
    checkForBiometrics: fromPromise(async () => ({
      needToAskBiometricAccess: await biometricsService.needToAskBiometricAccess(),
    })),
  },
  actions: {
    keepEventType: assign({
      segmentEventType: ({ event }) => (event.type === 'LOGIN_STARTED' ? event.segmentEventType : undefined),
    }),
    enterApp: () => reset('AppTabsNavigator'),
    noteLogin: assign({ isOverLogin: true }),
    noteNoLogin: assign({ isOverLogin: false }),
    offerBiometrics: ({ context }) => reset('BiometricsSetupScreen', { eventType: context.segmentEventType }),
  },
}).createMachine({
  id: 'auth_machine',
  context: {
    sessionToken: null,
    signOutWithResetLocation: null,
    segmentEventType: BiometricsSegmentEventType.login,
    isOverLogin: false,
  },
  initial: 'authIsLoading',
  states: {
    authIsLoading: {
      on: { LOGGED_IN: 'isLoggedIn', NOT_LOGGED_IN: 'isNotLoggedIn' },
    },
    isLoggedIn: {
      id: 'isLoggedIn',
      initial: 'idle',
      states: {
        idle: {
          on: {
            LOGOUT_STARTED: 'logoutLoading',
            // Once the token has expired, the member meets the login again while the machine still stands here.
            LOGIN_STARTED: { target: '#isNotLoggedIn.loginStarted', actions: ['keepEventType', 'noteLogin'] },
          },
        },
        // The member's screens go first, so that none of them draws from what the next step empties.
        logoutLoading: {
          invoke: {
            id: 'startLogout',
            src: 'startLogout',
            input: toService,
            onDone: 'finishLogout',
            onError: 'finishLogout',
          },
        },
        finishLogout: {
          invoke: {
            id: 'finishLogout',
            src: 'finishLogout',
            input: toService,
            onDone: '#isNotLoggedIn',
            onError: '#isNotLoggedIn',
          },
        },
      },
    },
    isNotLoggedIn: {
      id: 'isNotLoggedIn',
      initial: 'idle',
      on: { LOGGED_IN: 'isLoggedIn' },
      states: {
        idle: {
          on: { LOGIN_STARTED: { target: 'loginStarted', actions: ['keepEventType', 'noteNoLogin'] } },
        },
        loginStarted: {
          on: {
            LOGIN_SUCCESS: {
              target: 'loginLoading',
              actions: assign({ sessionToken: ({ event }) => event.sessionToken ?? null }),
            },
            // A mistyped password ends no login: the member can still log out of it.
            LOGIN_ERROR: [{ guard: ({ context }) => context.isOverLogin, target: '#isLoggedIn' }, { target: 'idle' }],
          },
        },
        loginLoading: {
          invoke: { id: 'startLogin', src: 'startLogin', input: toService, onDone: 'checkBiometrics', onError: 'idle' },
        },
        checkBiometrics: {
          invoke: {
            id: 'checkForBiometrics',
            src: 'checkForBiometrics',
            onDone: [
              {
                guard: ({ event }) => event.output.needToAskBiometricAccess,
                target: 'biometricsSetup',
                actions: 'offerBiometrics',
              },
              { target: '#isLoggedIn', actions: 'enterApp' },
            ],
            // Where the phone's store can't be read there is nothing to offer.
            onError: { target: '#isLoggedIn', actions: 'enterApp' },
          },
        },
        biometricsSetup: {
          on: { BIOMETRICS_DONE: { target: '#isLoggedIn', actions: 'enterApp' } },
        },
      },
    },
  },
});
