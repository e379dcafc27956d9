import * as firebase from '@react-native-firebase/analytics';
import { EventType, type SegmentEvent } from '@segment/analytics-react-native';

import { FirebaseDestination } from './FirebaseDestination';

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'service',
  logEvent: jest.fn(),
  logScreenView: jest.fn(),
  setUserId: jest.fn(),
  setUserProperties: jest.fn(),
}));
// The rest of the library needs a phone.
jest.mock('@segment/analytics-react-native', () => ({
  ...jest.requireActual('@segment/analytics-react-native/src/plugin'),
  ...jest.requireActual('@segment/analytics-react-native/src/mapTransform'),
  ...jest.requireActual('@segment/analytics-react-native/src/types'),
  ...jest.requireActual('@segment/analytics-react-native/src/util'),
}));

test.each<[string, object, keyof typeof firebase, unknown[]]>([
  [
    'a known event',
    { type: EventType.TrackEvent, event: 'Product Viewed', properties: { price: 5 } },
    'logEvent',
    ['view_item', { price: 5 }],
  ],
  [
    'an own event',
    { type: EventType.TrackEvent, event: `Tile: ${'x'.repeat(40)}` },
    'logEvent',
    [`Tile__${'x'.repeat(34)}`, undefined],
  ],
  [
    'a screen',
    { type: EventType.ScreenEvent, name: 'Home', properties: {} },
    'logScreenView',
    [{ screen_name: 'Home', screen_class: 'Home' }],
  ],
  ['a member', { type: EventType.IdentifyEvent, userId: 'V1' }, 'setUserId', ['V1']],
  [
    'traits',
    { type: EventType.IdentifyEvent, traits: { points: 3, address: {}, tier: null } },
    'setUserProperties',
    [{ points: '3' }],
  ],
])('Firebase hears of %s', async (_case, event, method, given) => {
  const destination = new FirebaseDestination();
  jest.spyOn(destination as unknown as { isEnabled: () => boolean }, 'isEnabled').mockReturnValue(true);
  await destination.execute(event as SegmentEvent);
  expect(firebase[method]).toHaveBeenCalledWith('service', ...given);
});
