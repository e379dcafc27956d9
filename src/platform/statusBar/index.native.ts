import { Platform, StatusBar } from 'react-native';

import type { SetStatusBarBackground } from './types';

export const setStatusBarBackground: SetStatusBarBackground = (color) => {
  if (Platform.OS === 'android') StatusBar.setBackgroundColor(color);
};
