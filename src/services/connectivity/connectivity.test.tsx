import { act, renderHook } from '@testing-library/react-native';

import * as appState from '@/platform/appState';
import { monitoring } from '@/platform/monitoring';
import { network } from '@/platform/network';
import type { NetworkState } from '@/platform/network/types';
import { beginSession } from '@/services/auth/whileSessionLasts';
import { globalApolloClient } from '@/services/graphql/createApolloClient';

import { ConnectivityProvider, useConnectivity, useConnectivityTrouble } from './ConnectivityProvider';
import { useSlowConnectionHandler } from './useSlowConnectionHandler';

const networkError = new Error('Network request failed');
const refetchQueries = jest.spyOn(globalApolloClient, 'refetchQueries');
let report: (state: NetworkState) => void;

beforeEach(() => {
  jest.clearAllMocks();
  refetchQueries.mockResolvedValue([] as never);
  jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    report = listener;
    return () => {};
  });
});

const start = () =>
  renderHook(() => ({ ...useConnectivity(), ...useConnectivityTrouble(), ...useSlowConnectionHandler() }), {
    wrapper: ConnectivityProvider,
  }).result;
const reportConnection = (isConnected: boolean | null) => act(async () => report({ isConnected, type: 'other' }));

it('sends the failed queries once more when the connection returns, and then forgets them', async () => {
  const monitor = start();
  await reportConnection(null);
  expect(monitor.current).toMatchObject({ isConnected: false, hasTrouble: true });

  act(() => {
    monitor.current.handleOperationFailed('ViewerQuery', 'query', networkError);
    monitor.current.handleOperationFailed('ViewerQuery', 'query', networkError);
    monitor.current.handleOperationFailed('SaveName', 'mutation', networkError);
    monitor.current.handleOperationFailed('Offers', 'query', new Error('Not allowed'));
  });
  await act(() => monitor.current.retryOperations());
  expect(refetchQueries).not.toHaveBeenCalled();

  await reportConnection(true);
  expect(refetchQueries.mock.calls).toEqual([[{ include: ['ViewerQuery'] }]]);
  expect(monitor.current).toMatchObject({ isConnected: true, hasTrouble: false, hasFailedQueries: false });
});

it('sends a query again that failed once more behind the login page of a network', async () => {
  const monitor = start();
  const fail = () => monitor.current.handleOperationFailed('ViewerQuery', 'query', networkError);
  act(fail);
  refetchQueries.mockImplementationOnce((async () => fail()) as never);
  await reportConnection(true);
  expect(monitor.current.hasFailedQueries).toBe(true);

  await reportConnection(true);
  expect(refetchQueries).toHaveBeenCalledTimes(2);
  expect(monitor.current.hasFailedQueries).toBe(false);
});

it('sends the failed queries once more when she returns to the app', async () => {
  const listen = jest.spyOn(appState, 'subscribeToAppState');
  const monitor = start();
  act(() => monitor.current.handleOperationFailed('ViewerQuery', 'query', networkError));
  await act(async () => listen.mock.lastCall![0]('active'));
  expect(refetchQueries.mock.calls).toEqual([[{ include: ['ViewerQuery'] }]]);
  expect(monitor.current.hasTrouble).toBe(false);
});

it('forgets the trouble even if the retry fails', async () => {
  refetchQueries.mockRejectedValue(networkError as never);
  const monitor = start();
  act(() => {
    monitor.current.handleOperationFailed('ViewerQuery', 'query', networkError);
    monitor.current.handleLongRunningRequest('Offers');
  });
  expect(monitor.current).toMatchObject({ isSlowConnection: true, hasFailedQueries: true });
  await act(() => monitor.current.retryOperations());
  expect(monitor.current).toMatchObject({ isSlowConnection: false, hasTrouble: false });
});

describe('a call that the API client does not watch', () => {
  const signIn = jest.fn(async (_user: string, _password: string) => 'session');

  it('gives its answer, and is not made without a connection', async () => {
    const monitor = start();
    const call = () => monitor.current.slowConnectionWrapper('oktaSignIn', signIn, 'ann', 'Secret1');
    expect(await call()).toBe('session');

    await reportConnection(false);
    await act(async () => expect(await call()).toBeUndefined());
    expect(signIn).toHaveBeenCalledTimes(1);
  });

  it('is given up after 10 s and counts as trouble', async () => {
    jest.useFakeTimers();
    const monitor = start();
    signIn.mockReturnValueOnce(new Promise(() => {}));
    const answer = monitor.current.slowConnectionWrapper('oktaSignIn', signIn, 'ann', 'Secret1');
    await act(() => jest.advanceTimersByTimeAsync(10000));
    expect(await answer).toBeUndefined();
    expect(monitor.current).toMatchObject({ hasTrouble: true, hasFailedQueries: false });
    jest.useRealTimers();
  });

  it('is no trouble when a login has ended what it waited for', async () => {
    jest.useFakeTimers();
    const monitor = start();
    signIn.mockReturnValueOnce(new Promise(() => {}));
    const answer = monitor.current.slowConnectionWrapper('userRegistration', signIn, 'ann', 'Secret1');
    beginSession();
    await act(() => jest.advanceTimersByTimeAsync(10000));
    expect(await answer).toBeUndefined();
    expect(monitor.current.hasTrouble).toBe(false);
    jest.useRealTimers();
  });

  it('leaves a trace of other failures, without what it was called with', async () => {
    const monitor = start();
    signIn.mockRejectedValueOnce(new Error('Wrong password'));
    expect(await monitor.current.slowConnectionWrapper('oktaSignIn', signIn, 'ann', 'Secret1')).toBeUndefined();
    expect(monitor.current.hasTrouble).toBe(false);
    expect(monitoring.log).toHaveBeenCalledTimes(1);
    const record = JSON.stringify(jest.mocked(monitoring.log).mock.lastCall);
    expect(record).toMatch(/oktaSignIn.*Wrong password/);
    expect(record).not.toContain('Secret1');
  });
});
