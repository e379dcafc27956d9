import Braze from '@braze/react-native-sdk';
import { requestPermissionsAsync } from 'expo-notifications';

import { messaging } from './index.native';

jest.mock('@braze/react-native-sdk', () => ({ __esModule: true, default: { requestPushPermission: jest.fn() } }));
jest.mock('expo-notifications', () => ({ requestPermissionsAsync: jest.fn() }));

test('a phone never has two requests for push permission open', async () => {
  let answer = (_permission: object) => {};
  jest.mocked(requestPermissionsAsync).mockReturnValue(new Promise((resolve) => (answer = resolve as typeof answer)));

  const request = messaging.requestPermission();
  expect(Braze.requestPushPermission).not.toHaveBeenCalled();
  answer({ granted: true });
  await request;
  expect(Braze.requestPushPermission).toHaveBeenCalledTimes(1);
});
