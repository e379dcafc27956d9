import { useQuery } from '@apollo/client/react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { HorizontalMargins } from '@/design/layout/layout';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BaseText } from '@/design/typography/BaseText';
import { FootnoteRegular } from '@/design/typography/elements';
import { ProfileRow } from '@/features/Settings/BorderedProfileRow';
import { TREMACOR_URLS, VESK_SUPPORT } from '@/services/config/links';
import { isConsumerTierKestrin } from '@/services/consumerTier/ConsumerTierProvider';
import { graphql } from '@/services/graphql/programme';
import { openUrl } from '@/services/linking/openUrl';
import { replayClasses } from '@/services/replay/replayClasses';
import { callVeskSupport } from '@/services/support/callVeskSupport';
import { consumerOf } from '@/services/viewer/consumerOf';
import { testIDs } from '@/shared/testIDs';

import { AppVersion } from './AppVersion';

const HELP_SCREEN_QUERY = graphql(`
  query helpScreenQuery {
    viewer {
      id
      profile {
        __typename
        ... on ConsumerProfile {
          id
          loyalty {
            id
            points {
              tier
            }
          }
        }
      }
    }
  }
`);

const openPrivacyRequests = () => void openUrl(TREMACOR_URLS.ostrelPrivacyPolicy).catch(() => {});

export function HelpScreen() {
  const { backgroundColor } = useTheme().pages.primary;
  const color = useElements().theme.Color.Text.Neutral.Support;
  const { bottom } = useSafeAreaInsets();
  const { data } = useQuery(HELP_SCREEN_QUERY);
  const isKestrin = isConsumerTierKestrin(consumerOf(data)?.loyalty?.points?.tier);

  return (
    <ScrollView
      style={{ backgroundColor }}
      contentContainerStyle={{ paddingTop: 24, paddingBottom: bottom + 24 }}
      testID={testIDs.screens.help}
      fsClass={replayClasses.unmask}
    >
      <HorizontalMargins>
        <ProfileRow
          item={{
            label: `Call us at ${isKestrin ? VESK_SUPPORT.vipPhoneLine : VESK_SUPPORT.phone}`,
            testID: testIDs.help.helpCallUsButton,
            onPress: callVeskSupport,
          }}
        />
        <View style={styles.notes}>
          <FootnoteRegular style={{ color }} testID={testIDs.help.helpCallUsHours}>
            Monday - Friday, 8am - 6pm CT
          </FootnoteRegular>
          <FootnoteRegular style={{ color }} testID={testIDs.help.privacyRequestStatement}>
            If you have any privacy requests or inquiries, please click{' '}
            <BaseText
              accessibilityRole="link"
              onPress={openPrivacyRequests}
              style={styles.link}
              testID={testIDs.help.privacyLink}
            >
              here
            </BaseText>
            .
          </FootnoteRegular>
        </View>
        <AppVersion />
      </HorizontalMargins>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 12, marginHorizontal: 20 },
  link: { textDecorationLine: 'underline' },
});
