import * as ExpoUpdates from 'expo-updates';

import type { Updates } from './types';

export const updates: Updates = {
  isEnabled: ExpoUpdates.isEnabled,
  check: () => ExpoUpdates.checkForUpdateAsync(),
  download: () => ExpoUpdates.fetchUpdateAsync(),
  async reload() {
    await ExpoUpdates.reloadAsync();
    return new Promise<never>(() => {});
  },
};
