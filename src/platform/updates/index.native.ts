import * as ExpoUpdates from 'expo-updates';

import type { Updates } from './types';

export const updates: Updates = {
  check: () => ExpoUpdates.checkForUpdateAsync(),
  download: () => ExpoUpdates.fetchUpdateAsync(),
  reload: () => ExpoUpdates.reloadAsync(),
};
