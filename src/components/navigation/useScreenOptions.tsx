import { useElements } from '@/design/elements/VeskElementsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';

import { nativeStackScreenOptionsPush } from './headerOptions';

/** The two header sets that most routes of the root stack share. */
export function useScreenOptions() {
  const theme = useTheme();
  const { theme: elementsTheme } = useElements();

  const screenOptions = (title?: string) => nativeStackScreenOptionsPush({ theme, elementsTheme, title });

  return {
    screenOptions,
    authenticationScreenOptions: (_input?: { onPressBack?: () => void }) => screenOptions(),
  };
}
