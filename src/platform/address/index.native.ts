import { DeviceEventEmitter, Linking } from 'react-native';

import type { Address } from './types';

export const address: Address = {
  canOpen: (url) => Linking.canOpenURL(url),
  open: async (url) => {
    await Linking.openURL(url);
  },
  readLaunchUrl: () => Linking.getInitialURL(),
  onUrl: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  receive: (url) => DeviceEventEmitter.emit('url', { url }),
  openSettings: () => Linking.openSettings(),
};
