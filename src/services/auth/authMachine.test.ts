import { createActor, fromPromise } from 'xstate';

import { reset } from '@/services/navigation/navigation';

import { authMachine, type AuthEvent } from './authMachine';
import { BiometricsSegmentEventType, biometricsService } from './biometricLogin';

jest.mock('@/services/navigation/navigation', () => ({ reset: jest.fn() }));
const needToAsk = jest.spyOn(biometricsService, 'needToAskBiometricAccess');

const startLogin = jest.fn(async () => {});
const startLogout = jest.fn(async () => {});
const finishLogout = jest.fn(async () => {});

const settle = () => new Promise(setImmediate);

/** Sends the events one after the other, each after what the one before has set off. */
async function run(...events: (AuthEvent | AuthEvent['type'])[]) {
  const actor = createActor(
    authMachine.provide({
      actors: {
        startLogin: fromPromise(startLogin),
        startLogout: fromPromise(startLogout),
        finishLogout: fromPromise(finishLogout),
      },
    }),
  ).start();
  for (const event of events) {
    actor.send(typeof event === 'string' ? ({ type: event } as AuthEvent) : event);
    await settle();
  }
  return actor.getSnapshot();
}

beforeEach(() => {
  jest.clearAllMocks();
  needToAsk.mockResolvedValue(false);
});

const LOGIN = ['NOT_LOGGED_IN', 'LOGIN_STARTED', { type: 'LOGIN_SUCCESS', sessionToken: 'token' }] as const;

it('leads from a login into the app, and from a logout out of it', async () => {
  expect((await run(...LOGIN)).value).toEqual({ isLoggedIn: 'idle' });
  expect(reset).toHaveBeenCalledWith('AppTabsNavigator');
  expect((await run(...LOGIN, 'LOGOUT_STARTED')).value).toEqual({ isNotLoggedIn: 'idle' });
  expect(startLogout.mock.invocationCallOrder[0]).toBeLessThan(finishLogout.mock.invocationCallOrder[0]!);
});

it('offers biometric login on the way, and waits for the answer', async () => {
  needToAsk.mockResolvedValue(true);
  const { registration: segmentEventType } = BiometricsSegmentEventType;
  const offered = await run('NOT_LOGGED_IN', { type: 'LOGIN_STARTED', segmentEventType }, LOGIN[2]);
  expect(offered.value).toEqual({ isNotLoggedIn: 'biometricsSetup' });
  expect(jest.mocked(reset).mock.calls).toEqual([['BiometricsSetupScreen', { eventType: 'registration' }]]);

  // A password sign-in does not say how it came about.
  expect((await run(...LOGIN)).context.segmentEventType).toBeUndefined();
  expect((await run(...LOGIN, 'BIOMETRICS_DONE')).value).toEqual({ isLoggedIn: 'idle' });
  expect(reset).toHaveBeenLastCalledWith('AppTabsNavigator');
});

it('takes a new login after the token of the old one has expired', async () => {
  const again = await run('LOGGED_IN', 'LOGIN_STARTED');
  expect(again.value).toEqual({ isNotLoggedIn: 'loginStarted' });
});

it('lets a member log out after a mistyped password over a login that stands', async () => {
  const mistyped = ['LOGGED_IN', 'LOGIN_STARTED', 'LOGIN_ERROR'] as const;
  expect((await run(...mistyped)).value).toEqual({ isLoggedIn: 'idle' });
  // Whoever has logged out since has nothing to come back to.
  const after = await run(...mistyped, 'LOGOUT_STARTED', 'LOGIN_STARTED', 'LOGIN_ERROR');
  expect(after.value).toEqual({ isNotLoggedIn: 'idle' });
});

it('offers no biometric login where the store cannot be read', async () => {
  needToAsk.mockRejectedValueOnce(new Error('store is locked'));
  expect((await run(...LOGIN)).value).toEqual({ isLoggedIn: 'idle' });
  expect(reset).toHaveBeenCalledWith('AppTabsNavigator');
});

it('ends a logout also when its steps fail', async () => {
  startLogout.mockRejectedValueOnce(new Error('no screen'));
  finishLogout.mockRejectedValueOnce(new Error('no network'));
  expect((await run('LOGGED_IN', 'LOGOUT_STARTED')).value).toEqual({ isNotLoggedIn: 'idle' });
});

test.each<[string, AuthEvent['type'][], object | string]>([
  ['a logout before the session is checked', ['LOGOUT_STARTED'], 'authIsLoading'],
  ['a success without a start', ['NOT_LOGGED_IN', 'LOGIN_SUCCESS'], { isNotLoggedIn: 'idle' }],
  ['a logout during a login', ['NOT_LOGGED_IN', 'LOGIN_STARTED', 'LOGOUT_STARTED'], { isNotLoggedIn: 'loginStarted' }],
])('ignores %s', async (_, events, value) => {
  expect((await run(...events)).value).toEqual(value);
  expect(reset).not.toHaveBeenCalled();
});

it('goes back to the start when the local preparation fails', async () => {
  startLogin.mockRejectedValueOnce(new Error('No session token set'));
  expect((await run(...LOGIN)).value).toEqual({ isNotLoggedIn: 'idle' });
  expect(reset).not.toHaveBeenCalled();
});
