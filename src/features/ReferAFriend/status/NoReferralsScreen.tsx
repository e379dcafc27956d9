import { ScrollView, StyleSheet } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { EmptyCardsIllustration } from '@/components/walletCard/CardDetailParts';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { veskColors } from '@/design/theme/veskColors';
import { BodyMediumRegular, BodySmallRegular } from '@/design/typography/elements';
import { backToProgramPage } from '@/features/ReferAFriend/backToProgramPage';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { testIDs } from '@/shared/testIDs';

export function NoReferralsScreen() {
  const hasPicture = useFeatureFlags().consumer_giftCardUIFlowEnhancements_mobile.enabled;
  const color = useElements().theme.Color.Text.Neutral.Support;

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.column} testID={testIDs.referFriend.noReferralScreen}>
      <EmptyCardsIllustration isOutlined={!hasPicture} />
      <BodyMediumRegular style={styles.title}>You have no referrals right now</BodyMediumRegular>
      <BodySmallRegular style={[styles.hint, { color }]}>
        New referrals will appear here once your friend uses your link to create an account.
      </BodySmallRegular>
      <ContainedButton
        title="Share Referral Link"
        onPress={backToProgramPage}
        style={styles.button}
        testID={testIDs.referFriend.shareReferralLinkButton}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: veskColors.white },
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24, paddingHorizontal: 16 },
  title: { marginVertical: 8, lineHeight: 24 },
  hint: { maxWidth: 343, textAlign: 'center' },
  button: { width: 226, height: 48, marginTop: 16 },
});
