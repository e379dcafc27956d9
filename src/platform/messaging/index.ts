import { postToLocal, readLocalDevice, updateLocalDevice } from '@/platform/localDevice';

import type { Messaging } from './types';

export const messaging: Messaging = {
  readPermission: async () => (readLocalDevice().permissions.notifications === 'granted' ? 'granted' : 'denied'),
  async requestPermission() {
    postToLocal('messaging', 'requestPushPermission', { alert: true, sound: true, badge: true, provisional: false });
    const { permissions } = readLocalDevice();
    // Nobody can answer a system prompt here, so a "phone" that has not refused allows it.
    if (permissions.notifications === 'undetermined') {
      updateLocalDevice({ permissions: { ...permissions, notifications: 'granted' } });
    }
  },
  readLaunchUrl: async () => undefined,
  subscribeToInAppMessages: () => postToLocal('messaging', 'subscribeToInAppMessages', {}),
  setShowInAppMessages: (show) => postToLocal('messaging', 'setShowInAppMessages', { show }),
};
