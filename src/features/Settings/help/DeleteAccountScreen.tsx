import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { veskColors } from '@/design/theme/veskColors';
import { H4 } from '@/design/typography/headings';
import { Typography } from '@/design/typography/presets';
import { showAlert } from '@/platform/alert';
import { VESK_SUPPORT } from '@/services/config/links';
import { openPhoneCall } from '@/services/linking/openUrl';
import { replayClasses } from '@/services/replay/replayClasses';
import { joinPhoneNumber } from '@/shared/format/contact';
import { testIDs } from '@/shared/testIDs';

const EXPLANATION =
  'To delete your account, please contact the Vesk support team by tapping the "Call Support" button below. By deleting your account, you will no longer have access to your Vesk account and will forfeit all of your existing Vesk points and offers.';

function offerCall() {
  const number = joinPhoneNumber(VESK_SUPPORT.phone, '-');
  showAlert('Call Support', number, [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Call', onPress: () => void openPhoneCall(number).catch(() => {}) },
  ]);
}

export function DeleteAccountScreen() {
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.page, { paddingBottom: bottom + 24 }]} fsClass={replayClasses.unmask}>
      <View>
        <H4 font="petersburg" testID={testIDs.deleteAccount.deleteAccountHeader}>
          Delete Account
        </H4>
        <Typography preset="body-L-regular" style={styles.text} testID={testIDs.deleteAccount.deleteAccountText}>
          {EXPLANATION}
        </Typography>
      </View>
      <ContainedButton
        title="Call Support"
        onPress={offerCall}
        testID={testIDs.deleteAccount.deleteAccountCallSupportButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: 24,
    paddingHorizontal: 32,
    backgroundColor: veskColors.white,
  },
  text: { marginTop: 24, color: veskColors.gray100 },
});
