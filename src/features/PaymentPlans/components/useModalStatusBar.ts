import { useEffect } from 'react';
import { StatusBar } from 'react-native';

import { isAndroid } from '@/platform/os';

/** On Android a white modal lies under the status bar, which a dark page below has left light. */
export function useModalStatusBar() {
  useEffect(() => {
    if (isAndroid) StatusBar.setBarStyle('dark-content', true);
  }, []);
}
