import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { keyValueStore } from '@/platform/keyValueStore';
import { monitoring } from '@/platform/monitoring';

import { AsyncStorageProvider, useAsyncStorage } from './AsyncStorageProvider';
import { clearStoredValues, getAllStoredValues, getStoredValue, saveStoredValue } from './storedValues';

const wrapper = ({ children }: { children: ReactNode }) => <AsyncStorageProvider>{children}</AsyncStorageProvider>;

beforeEach(() => keyValueStore.clear());

it.each([false, 0, '', null, { city: 'Austin' }])('reads back a stored %j', async (value) => {
  await saveStoredValue('key', value);
  expect(await getStoredValue('key')).toEqual(value);
});

it('treats a text that is not JSON as absent and logs its key, so that start-up goes on', async () => {
  await keyValueStore.write('last-logged-in-time', '{half');
  expect(await getStoredValue('last-logged-in-time')).toBeUndefined();
  expect(monitoring.log).toHaveBeenCalledWith(
    'warn',
    expect.any(String),
    expect.objectContaining({ key: 'last-logged-in-time' }),
  );
});

it('lists only the keys meant for developers, as indented JSON', async () => {
  await saveStoredValue('biometricAccessEnabled', 'true');
  await saveStoredValue('@Vesk:reviewAsk', { currentCount: 1 });
  expect(await getAllStoredValues()).toEqual([{ title: '@Vesk:reviewAsk', value: '{\n  "currentCount": 1\n}' }]);
  await clearStoredValues();
  expect(await getStoredValue('biometricAccessEnabled')).toBeUndefined();
});

it('keeps a saved "off" where the default is on', async () => {
  await saveStoredValue('enable-network-check', false);
  const { result } = renderHook(() => useAsyncStorage('enable-network-check', true), { wrapper });
  await waitFor(() => expect(result.current[0]).toBe(false));
});

it('shows a change to every reader of the key at once, and stores it', async () => {
  const useBoth = () => [useAsyncStorage('count', 5), useAsyncStorage('count', 5)] as const;
  const { result } = renderHook(useBoth, { wrapper });
  await act(async () => {
    result.current[0][1]((current) => (current ?? 0) + 1);
    result.current[0][1]((current) => (current ?? 0) + 1);
  });
  expect(result.current[1][0]).toBe(2);
  expect(await getStoredValue('count')).toBe(2);
});

it('does not let a slow read undo a change made meanwhile', async () => {
  let answerRead = (_text: string) => {};
  jest.spyOn(keyValueStore, 'read').mockReturnValueOnce(new Promise((resolve) => (answerRead = resolve)));
  const { result } = renderHook(() => useAsyncStorage('switch', false), { wrapper });
  await act(async () => result.current[1](true));
  await act(async () => answerRead('false'));
  expect(result.current[0]).toBe(true);
});
