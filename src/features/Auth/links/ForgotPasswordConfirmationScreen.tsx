import { StyleSheet, View, type ViewProps } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskKeyboardAccessoryScrollView } from '@/components/inputs/VeskKeyboardAccessoryScrollView';
import { veskColors } from '@/design/theme/veskColors';
import { Typography } from '@/design/typography/presets';
import { goBack } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { formatPhoneNumberValue } from '@/shared/format/contact';
import { testIDs } from '@/shared/testIDs';

export function ForgotPasswordConfirmationScreen() {
  const { username = '' } = useRouteParams('ForgotPasswordConfirmationScreen');

  return (
    <VeskKeyboardAccessoryScrollView
      contentContainerStyle={styles.page}
      renderAccessory={() => (
        <View fsClass={replayClasses.unmask}>
          <ContainedButton
            title="Resend Link"
            type="outline"
            onPress={goBack}
            testID={testIDs.forgotPassword.resendLink}
          />
        </View>
      )}
    >
      <SuccessContainer style={styles.body} testID={testIDs.screens.forgotPasswordConfirmation}>
        <Typography accessibilityRole="header" preset="headline-L-petersburg">
          Message sent
        </Typography>
        <Typography
          preset="body-L-regular"
          style={{ color: veskColors.gray1 }}
          fsClass={replayClasses.mask}
          testID={testIDs.forgotPassword.verificationLinkSent}
        >
          {`Verification link sent to\n${username.includes('@') ? username : formatPhoneNumberValue(username)}`}
        </Typography>
      </SuccessContainer>
    </VeskKeyboardAccessoryScrollView>
  );
}

function SuccessContainer(props: ViewProps) {
  return <View {...props} style={[{ flex: 1, justifyContent: 'center' }, props.style]} />;
}

const styles = StyleSheet.create({ page: { flexGrow: 1 }, body: { gap: 11 } });
