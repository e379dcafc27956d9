import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SplashScreen } from '@/app/splash/SplashScreen';
import { preloadSheet } from '@/components/sheets/Sheet';
import { useTheme } from '@/design/theme/ThemeProvider';
import { askForHomeTexts } from '@/features/Home/askForHomeTexts';
import { homeScreenViewerQuery } from '@/features/Home/homeScreenViewerQuery';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useAuth } from '@/services/auth/AuthContext';
import { wasLoggedInLately } from '@/services/auth/oktaService';
import { useConfig } from '@/services/config/ConfigProvider';
import { askAhead, isUnansweredAhead } from '@/services/graphql/askAhead';
import { PROMOTIONS_QUERY } from '@/services/wallet/documents';
import { useOnMount } from '@/shared/hooks/useOnMount';
import { useTimeout } from '@/shared/hooks/useTimeout';

import { RootStack } from './RootStack';
import { preloadRoute } from './routes';

/** What a visitor opens next: loaded only then, each would begin with an empty page. */
const visitorsNextRoutes = ['LoginPhoneNumberPasswordScreen', 'AppTabsNavigator'] as const;

/** Until then the first screen is being drawn. */
const PRELOADING_DELAY_MS = 500;

const firstRouteFor = (isLoggedIn: boolean) => (isLoggedIn ? 'AppTabsNavigator' : 'GetStartedScreen');

/** Between a login by typing and Home. */
const statesAfterLogin = ['loginLoading', 'checkBiometrics', 'biometricsSetup'].map((name) => `isNotLoggedIn.${name}`);

/** Guesses from the last start, so that the screen's code travels while the login and the flags are asked for. */
export async function preloadLikelyFirstRoute() {
  preloadRoute(firstRouteFor(await wasLoggedInLately().catch(() => false)));
}

/** The whole navigation, which begins when the splash has finished, with the splash above it. */
export function Navigator() {
  const theme = useTheme();
  const { track } = useAnalytics();
  const { env } = useConfig();
  const { authIsReady, authState, isLoggedIn } = useAuth();
  const client = useApolloClient();
  const firstRoute = firstRouteFor(isLoggedIn);
  const [splashIsFinished, setSplashIsFinished] = useState(false);

  useEffect(() => {
    if (authIsReady) preloadRoute(firstRoute);
  }, [authIsReady, firstRoute]);

  // Home's header then shows her name and her figures as the splash fades, and no zeros first.
  const isMemberBehindSplash = authIsReady && isLoggedIn && !splashIsFinished;
  useEffect(() => {
    if (isMemberBehindSplash) for (const query of [homeScreenViewerQuery, PROMOTIONS_QUERY]) askAhead(client, query);
  }, [isMemberBehindSplash, client]);

  const isEntering = statesAfterLogin.some((state) => authState?.matches(state));
  useEffect(() => {
    if (isEntering) askForHomeTexts(env);
  }, [isEntering, env]);

  const openFirstRoute = () => {
    // Not earlier: what the answers need of the processor would hold up her greeting. Without that Home shows none of
    // them, so while the servers are down it asks for them by itself afterwards.
    if (isLoggedIn && !isUnansweredAhead(homeScreenViewerQuery)) askForHomeTexts(env);
    setSplashIsFinished(true);
  };

  const isVisitorInside = splashIsFinished && !isLoggedIn;
  useTimeout(() => visitorsNextRoutes.forEach(preloadRoute), isVisitorInside ? PRELOADING_DELAY_MS : null);
  useTimeout(preloadSheet, splashIsFinished ? PRELOADING_DELAY_MS : null);

  useOnMount(() =>
    track()?.transitionViewed({
      ...eventLabels({
        activator: AnalyticsActivators.navigator,
        explainer: AnalyticsExplainers.navigatorNavigation,
      }),
      transition_type: AnalyticsConstants.viewType.navigator,
    }),
  );

  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.screen.backgroundColor }]}>
      {splashIsFinished && <RootStack firstRoute={firstRoute} />}
      <SplashScreen onSplashScreenFinished={openFirstRoute} />
    </View>
  );
}
