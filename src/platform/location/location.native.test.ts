import * as Location from 'expo-location';

import { location } from './index.native';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
}));

const at = (latitude: number) => ({ coords: { latitude, longitude: 0 } }) as Location.LocationObject;
const never = new Promise<never>(() => {});

test.each<[string, () => Promise<Location.LocationObject>, Location.LocationObject | null, object]>([
  ['found', async () => at(1), at(2), at(1)],
  ['never found: the last known one', () => never, at(2), at(2)],
  ['refused: the last known one', () => Promise.reject(new Error('Location services are off')), at(2), at(2)],
  ['none known', () => never, null, new Error('The phone finds no position')],
])('a position is awaited for ten seconds at most: %s', async (_, find, lastKnown, expected) => {
  jest.useFakeTimers();
  jest.mocked(Location.getCurrentPositionAsync).mockImplementation(find);
  jest.mocked(Location.getLastKnownPositionAsync).mockResolvedValue(lastKnown);
  const reading = location.readPosition().catch((error) => error);
  await jest.advanceTimersByTimeAsync(10_000);

  expect(await reading).toEqual(expected);
});
