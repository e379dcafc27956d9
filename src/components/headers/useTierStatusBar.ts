import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StatusBar } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { setStatusBarBackground } from '@/platform/statusBar';

import { getHeaderColors } from './headerColors';

/** Colours the status bar like the tier's header whenever the screen has the focus, and gives that colour. */
export function useTierStatusBar(isKestrin: boolean) {
  const { theme } = useElements();
  const isFocused = useIsFocused();
  const { background } = getHeaderColors(theme, isKestrin);

  // Before plain effects, so that a page with a bar of its own wins over the navigator around it.
  useLayoutEffect(() => {
    if (!isFocused) return;
    StatusBar.setBarStyle(isKestrin ? 'light-content' : 'dark-content', true);
    setStatusBarBackground(background);
  }, [isFocused, isKestrin, background]);

  return background;
}
