import { readLocalDevice, reportToLocal, updateLocalDevice } from '@/platform/localDevice';

import type { Updates } from './types';

export const updates: Updates = {
  isEnabled: true,
  check: async () => ({ isAvailable: readLocalDevice().update.available, isRollBackToEmbedded: false }),
  download: async () => ({ isNew: readLocalDevice().update.available, isRollBackToEmbedded: false }),
  async reload() {
    reportToLocal('reloadUpdate');
    const { update } = readLocalDevice();
    if (update.reload === 'error') throw new Error('The update could not be started');
    updateLocalDevice({ update: { ...update, available: false } });
    window.location.reload();
    return new Promise<never>(() => {});
  },
};
