import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { FootnoteRegular } from '@/design/typography/elements';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { TREMACOR_URLS } from '@/services/config/links';
import { openUrl } from '@/services/linking/openUrl';
import { logWarn } from '@/services/logging/log';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

type LegalRegistrationLinksProps = {
  pageVariant: 'primary' | 'alternate';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Reports each tap as made on this screen. */
  linkPressSegmentSiteNavigated?: { screen: string };
};

const openPrivacyNotice = () =>
  openUrl(TREMACOR_URLS.unitedStatesPrivacyPolicy).catch((error) =>
    logWarn(error, { tags: { component: 'LegalRegistrationLinks', action: 'openPrivacyNotice' } }),
  );

export function LegalRegistrationLinks({
  pageVariant,
  style,
  textStyle,
  linkPressSegmentSiteNavigated,
}: LegalRegistrationLinksProps) {
  const { contentColor } = useTheme().pages[pageVariant];
  const { track } = useAnalytics();

  const reportPress = (name: string) => {
    if (!linkPressSegmentSiteNavigated) return;
    track()?.siteNavigated({
      event: eventLabels({
        activator: name,
        explainer: AnalyticsExplainers.footerLinks,
        user_status: AnalyticsConstants.userStatus.loggedOut,
        event_type: AnalyticsConstants.eventType.registration,
      }),
      site_type: AnalyticsConstants.siteType,
      navigation_type: AnalyticsConstants.navigationType.browse,
      event_source_url: linkPressSegmentSiteNavigated.screen,
      text: name,
    });
  };

  const text = [styles.text, { color: contentColor }, textStyle];
  const link = [text, styles.link];
  return (
    <View style={[styles.row, style]} testID={testIDs.onboarding.legalRegistrationLinks}>
      <FootnoteRegular
        accessibilityRole="link"
        style={link}
        onPress={() => {
          reportPress('Vesk Terms & Conditions');
          navigate('TermsAndConditionsScreen');
        }}
      >
        Vesk Terms & Conditions
      </FootnoteRegular>
      <FootnoteRegular style={text}> | </FootnoteRegular>
      <FootnoteRegular
        accessibilityRole="link"
        style={link}
        onPress={() => {
          reportPress('Privacy Policy');
          void openPrivacyNotice();
        }}
      >
        Privacy Notice
      </FootnoteRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'center' },
  text: { lineHeight: 18 },
  link: { textDecorationLine: 'underline' },
});
