import { readAppState, subscribeToAppState, type AppStateStatus } from '@/platform/appState';
import { network } from '@/platform/network';
import type { NetworkState } from '@/platform/network/types';
import { wait } from '@/testing/clock';

import { keepAsking, QUICK_PAUSES, stopAsking, type Asker, type Pauses } from './askAgain';

jest.mock('@/platform/appState', () => ({
  readAppState: jest.fn(() => 'active'),
  subscribeToAppState: jest.fn(() => () => {}),
}));

let report: (state: NetworkState) => void;
jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
  report = listener;
  report({ isConnected: true, type: 'wifi' });
  return () => {};
});

function changeAppState(state: AppStateStatus) {
  jest.mocked(readAppState).mockReturnValue(state);
  jest.mocked(subscribeToAppState).mock.lastCall![0](state);
}

const MINUTE = 60_000;
let isDown: boolean;
let requests: number;
let askers: Asker[];

/** Each misses its own answer. */
function miss(count: number, pauses?: Pauses) {
  askers = Array.from({ length: count }, () => {
    let isMissing = true;
    const ask = async () => {
      requests += 1;
      if (isDown) throw new Error('503');
      isMissing = false;
      return { data: {} };
    };
    return { ask, isMissing: () => isMissing };
  });
  for (const asker of askers) keepAsking(asker, pauses);
}

async function countFor(milliseconds: number) {
  requests = 0;
  await wait(milliseconds);
  return requests;
}

beforeEach(() => {
  jest.useFakeTimers();
  isDown = true;
});
afterEach(() => {
  askers.forEach(stopAsking);
  jest.useRealTimers();
});

test('all that is missing costs few requests, and the first answer brings the rest', async () => {
  miss(20, QUICK_PAUSES);
  expect(await countFor(3000)).toBeGreaterThanOrEqual(3);
  expect(await countFor(10 * MINUTE)).toBeLessThanOrEqual(30);

  isDown = false;
  expect(await countFor(30_000)).toBe(20);
  expect(await countFor(MINUTE)).toBe(0);
});

test('what she misses less begins later, and rests longer', async () => {
  miss(3);
  expect(await countFor(7000)).toBe(0);
  expect(await countFor(10 * MINUTE)).toBeLessThanOrEqual(12);
});

test('a phone that sleeps asks for nothing; its return and that of the connection count at once', async () => {
  miss(5, QUICK_PAUSES);
  await wait(10 * MINUTE);
  changeAppState('background');
  expect(await countFor(10 * MINUTE)).toBe(0);
  requests = 0;
  changeAppState('active');
  expect(requests).toBe(1);
  expect(await countFor(3000)).toBeGreaterThanOrEqual(2);

  await wait(10 * MINUTE);
  requests = 0;
  report({ isConnected: false, type: 'none' });
  expect(requests).toBe(0);
  report({ isConnected: true, type: 'cellular' });
  expect(requests).toBe(1);
});
