import { StyleSheet } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { BodySmallRegular } from '@/design/typography/elements';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

export function RegistrationEmailError({ errorMessage }: { errorMessage?: string }) {
  const { errorColor } = useTheme().inputs.textInput.primary;
  if (!errorMessage) return null;

  const text = [styles.text, { color: errorColor }];
  return (
    <BodySmallRegular role="alert" style={text}>
      An account already exists with this email. Please choose a different email and try again, or {'\u00a0'}
      <BodySmallRegular
        accessibilityRole="link"
        style={[text, styles.link]}
        testID={testIDs.onboarding.usedEmailError}
        onPress={() => navigate('LoginPhoneNumberPasswordScreen')}
      >
        return to log in.
      </BodySmallRegular>
    </BodySmallRegular>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 11 },
  link: { textDecorationLine: 'underline' },
});
