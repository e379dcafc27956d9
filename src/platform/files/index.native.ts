import { cacheDirectory, createDownloadResumable, deleteAsync } from 'expo-file-system/legacy';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

import type { Files } from './types';

export const files: Files = {
  async download(url, name) {
    const uri = `${cacheDirectory}${name}`;
    const result = await createDownloadResumable(url, uri).downloadAsync();
    return { status: result?.status ?? 0, uri };
  },
  canShare: () => isAvailableAsync(),
  share: (uri) => shareAsync(uri, { UTI: '.pdf', mimeType: 'application/pdf' }),
  remove: (uri) => deleteAsync(uri, { idempotent: true }),
};
