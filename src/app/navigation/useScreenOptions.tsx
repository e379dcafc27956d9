import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { nativeStackScreenOptionsPush } from '@/components/navigation/headerOptions';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { VantroAuthenticationBanner } from '@/features/CheckIn/VantroAuthenticationBanner';
import { useCachedLoggedOutUrl } from '@/services/linking/CachedLoggedOutUrlProvider';
import { isVantroLink } from '@/services/linking/links';

/** The two header sets that most routes of the root stack share. */
export function useScreenOptions() {
  const theme = useTheme();
  const { theme: elementsTheme } = useElements();
  const { cachedLoggedOutURL } = useCachedLoggedOutUrl();

  const screenOptions = (title?: string) => nativeStackScreenOptionsPush({ theme, elementsTheme, title });

  /** On the way to the login: a waiting check-in shows in place of the header. */
  function authenticationScreenOptions({
    onPressBack,
  }: { onPressBack?: () => void } = {}): NativeStackNavigationOptions {
    if (!cachedLoggedOutURL || !isVantroLink(cachedLoggedOutURL)) return screenOptions();
    return {
      headerShown: true,
      headerShadowVisible: false,
      header: (props) => <VantroAuthenticationBanner {...props} onPressBack={onPressBack} />,
    };
  }

  return { screenOptions, authenticationScreenOptions };
}
