import { readLocalDevice, reportToLocal } from '@/platform/localDevice';

import type { Biometrics } from './types';

const readEnrolled = () => readLocalDevice().biometrics.enrolled;

export const biometrics: Biometrics = {
  hasHardware: async () => readEnrolled().length > 0,
  isEnrolled: async () => readEnrolled().length > 0,
  getSupportedKinds: async () => readEnrolled(),
  async authenticate() {
    const { prompt } = readLocalDevice().biometrics;
    reportToLocal('biometrics', { prompt });
    if (prompt === 'error') throw new Error('The biometric prompt failed');
    return { success: prompt === 'success' };
  },
};
