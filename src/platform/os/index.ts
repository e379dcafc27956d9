import { readLocalDevice } from '@/platform/localDevice';

import type { Os } from './types';

const { platform } = readLocalDevice();

export const { isAndroid, isIOS }: Os = {
  isAndroid: platform === 'android',
  isIOS: platform === 'ios',
};
