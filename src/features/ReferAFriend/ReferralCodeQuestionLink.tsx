import { StyleSheet, View } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular } from '@/design/typography/elements';
import { logInfo } from '@/services/logging/log';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

import { useReferAFriendSegmentEvents } from './useReferAFriendSegmentEvents';

export function ReferralCodeQuestionLink() {
  const { theme } = useElements();
  const { trackFriendHaveACodeTappedWideScale } = useReferAFriendSegmentEvents();

  const openCodeInput = () => {
    trackFriendHaveACodeTappedWideScale();
    logInfo('HaveAReferralCodeClicked', {
      tags: { component: 'GetStartedScreen', action: 'HaveAReferralCodeClicked' },
    });
    navigate('FriendlyReferralCodeInputScreen', { codeUsed: true });
  };

  return (
    <View style={styles.row}>
      <BodySmallRegular
        accessibilityRole="link"
        testID={testIDs.referFriend.referralCodeQuestionLink}
        style={[styles.link, { color: theme.Color.Text.Neutral.Inverted }]}
        onPress={openCodeInput}
      >
        Have a Referral Code?
      </BodySmallRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 16, marginBottom: 24, alignItems: 'center', justifyContent: 'center' },
  link: { lineHeight: 18, textDecorationLine: 'underline' },
});
