import type { KeyValueStore } from './types';

// Other browser adapters keep their records in the same local storage, under names with this prefix.
const isOwnKey = (key: string) => !key.startsWith('local-');
const ownKeys = () => Object.keys(localStorage).filter(isOwnKey);

export const keyValueStore: KeyValueStore = {
  read: async (key) => localStorage.getItem(key),
  write: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
  readKeys: async () => ownKeys(),
  readMany: async (keys) => keys.map((key) => [key, localStorage.getItem(key)] as const),
  clear: async () => ownKeys().forEach((key) => localStorage.removeItem(key)),
};
