import { StyleSheet, View } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular } from '@/design/typography/elements';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

export function ReferralCodeQuestionLink() {
  const { theme } = useElements();
  return (
    <View style={styles.row}>
      <BodySmallRegular
        accessibilityRole="link"
        testID={testIDs.referFriend.referralCodeQuestionLink}
        style={[styles.link, { color: theme.Color.Text.Neutral.Inverted }]}
        onPress={() => navigate('FriendlyReferralCodeInputScreen', { codeUsed: true })}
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
