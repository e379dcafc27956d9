import { deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from 'expo-secure-store';

import type { SecureStore } from './types';

export const secureStore: SecureStore = {
  getItem: (key) => getItemAsync(key),
  // On this device only: a backup of an iPhone would hold the password.
  setItem: (key, text) => setItemAsync(key, text, { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }),
  removeItem: (key) => deleteItemAsync(key),
};
