import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { TREMACOR_URLS } from '@/services/config/links';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

type ViewOurPrivacyStatementProps = {
  pageVariant: 'primary' | 'alternate';
  style?: StyleProp<ViewStyle>;
  /** Reports each tap as made on this screen. */
  linkPressSegmentSiteNavigated?: { screen: string };
};

const TEXT = 'Privacy Statement';

export function ViewOurPrivacyStatement({
  pageVariant,
  style,
  linkPressSegmentSiteNavigated,
}: ViewOurPrivacyStatementProps) {
  const { contentColor } = useTheme().pages[pageVariant];
  const { track } = useAnalytics();
  const uri = TREMACOR_URLS.unitedStatesPrivacyPolicy;

  const open = () => {
    if (linkPressSegmentSiteNavigated) {
      track()?.siteNavigated({
        event: eventLabels({
          activator: `${TEXT} Link`,
          explainer: AnalyticsExplainers.footerLinks,
          user_status: AnalyticsConstants.userStatus.loggedIn,
          event_type: AnalyticsConstants.eventType.engagement,
        }),
        site_type: AnalyticsConstants.siteType,
        navigation_type: AnalyticsConstants.navigationType.browse,
        event_source_url: linkPressSegmentSiteNavigated.screen,
        text: TEXT,
        url: uri,
      });
    }
    navigate('WebViewScreen', { uri });
  };

  return (
    <Pressable accessibilityRole="link" onPress={open} style={style}>
      <Typography
        preset="body-S-regular"
        style={{ color: contentColor, textDecorationLine: 'underline' }}
        testID={testIDs.buttons.privacyStatement}
      >
        {TEXT}
      </Typography>
    </Pressable>
  );
}
