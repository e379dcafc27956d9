import { useEffect } from 'react';
import { StatusBar } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { isAndroid } from '@/platform/os';
import { setStatusBarBackground } from '@/platform/statusBar';

/** Paints Android's status bar like the dark page below it, and gives that colour. */
export function useDarkStatusBar() {
  const { backgroundColor } = useTheme().screen;
  useEffect(() => {
    if (!isAndroid) return;
    StatusBar.setBarStyle('light-content');
    setStatusBarBackground(backgroundColor);
  }, [backgroundColor]);
  return backgroundColor;
}
