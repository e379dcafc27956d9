import { useStatusBarOnFocus } from '@/components/navigation/statusBar';
import { useElements } from '@/design/elements/VeskElementsProvider';

import { getHeaderColors } from './headerColors';

/** Lets the status bar be read over the tier's header whenever the screen has the focus, and gives that header's colour. */
export function useTierStatusBar(isKestrin: boolean) {
  const { theme } = useElements();
  useStatusBarOnFocus(isKestrin ? 'light-content' : 'dark-content');
  return getHeaderColors(theme, isKestrin).background;
}
