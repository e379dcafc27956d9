import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { BroadcastIcon, OpenUrlIcon } from '@/assets/icons/icons';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsErrorCodes,
  AnalyticsExplainers,
} from '@/services/analytics/vocabulary';
import { useConfig } from '@/services/config/ConfigProvider';
import { webUrls } from '@/services/config/environments';
import { settings } from '@/services/config/settings';
import { useLinking } from '@/services/linking/LinkingContext';
import { useOnMount } from '@/shared/hooks/useOnMount';
import { testIDs } from '@/shared/testIDs';

const BUTTON_LABEL = `OPEN ${settings.webDomain.toUpperCase()}`;

/** Sends the member to the web site when the app cannot tell who they are. */
export function AuthFailedView() {
  const { offerSelection } = useTheme();
  const { env } = useConfig();
  const { openURL } = useLinking();
  const { track } = useAnalytics();
  const textStyle = [styles.text, { color: offerSelection.textLight }];

  useOnMount(() =>
    track()?.errorTriggered({
      error_reason: AnalyticsConstants.errorReason.oktaAuthProblem,
      error_code: AnalyticsErrorCodes.oktaConfig,
      error_type: AnalyticsConstants.errorTriggerType.authenticationUx,
      event: eventLabels({
        activator: AnalyticsActivators.backgroundScreenAuthenticate,
        explainer: AnalyticsExplainers.oktaAuthenticationIssues,
      }),
      text: "hmm..., we're having trouble loading the Vesk app",
    }),
  );

  const openWebSite = () => {
    const url = `${webUrls[env]}/login`;
    openURL(url);
    track()?.siteNavigated({
      event: eventLabels({
        activator: AnalyticsActivators.leaveTheApp,
        explainer: AnalyticsExplainers.linkToExternalSite,
        user_status: AnalyticsConstants.userStatus.loggedOut,
        event_type: AnalyticsConstants.eventType.engagement,
      }),
      event_source_url: 'native app error screen',
      text: BUTTON_LABEL,
      url,
    });
  };

  return (
    <View
      testID={testIDs.errors.authNotReady}
      style={[StyleSheet.absoluteFill, styles.page, { backgroundColor: offerSelection.backgroundColor }]}
    >
      <BroadcastIcon />
      <Typography preset="headline-M-graphik" style={textStyle}>
        {'Hmm... we’re having trouble\nloading the Vesk app'}
      </Typography>
      <Typography preset="body-L-regular" style={textStyle}>
        {`We’ll look into this issue. For now, visit\n${settings.webDomain} in your web browser to access\nyour account`}
      </Typography>
      <TouchableOpacity
        accessibilityRole="button"
        style={[styles.button, { backgroundColor: offerSelection.backgroundColorLight }]}
        onPress={openWebSite}
      >
        <Typography preset="caption-M-regular">{BUTTON_LABEL}</Typography>
        <OpenUrlIcon width={20} height={20} color={offerSelection.text} strokeWidth={0.01} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', padding: 8, gap: 24 },
  text: { textAlign: 'center' },
  button: { flexDirection: 'row', alignItems: 'center', height: 41, paddingHorizontal: 16, gap: 8, borderRadius: 4 },
});
