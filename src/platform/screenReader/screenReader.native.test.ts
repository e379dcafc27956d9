import { AccessibilityInfo, type HostInstance } from 'react-native';

import { screenReader } from './index.native';

const view = { isConnected: true } as HostInstance;

test('what a movement has cut off is said once more, as far as it still stands', () => {
  jest.useFakeTimers();
  jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {});
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockImplementation(() => {});
  const said = () => announce.mock.calls.map(([text]) => text);

  let text = 'Refused';
  screenReader.say(() => text);
  jest.advanceTimersByTime(1000);
  // A tray closes, and another one opens.
  screenReader.moveTo(view);
  jest.advanceTimersByTime(200);
  screenReader.moveTo(view);
  jest.advanceTimersByTime(1000);
  expect(said()).toEqual(['Refused', 'Refused']);

  screenReader.moveTo(view);
  text = '';
  jest.runAllTimers();
  expect(said()).toHaveLength(2);
  jest.useRealTimers();
});
