import { Platform } from 'react-native';

import type { Os } from './types';

export const { isAndroid, isIOS }: Os = {
  isAndroid: Platform.OS === 'android',
  isIOS: Platform.OS === 'ios',
};
