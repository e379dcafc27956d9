import { StyleSheet, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { CheckIcon } from '@/assets/icons/featureIcons';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';
import type { PasswordRule } from '@/shared/forms/passwordRules';
import { testIDs } from '@/shared/testIDs';

type PasswordCreationMessagesProps = {
  isVisible: boolean;
  passwordInputErrors: readonly PasswordRule[];
  value?: string;
};

/** The rules for a new password, ticked off while the member types. */
export function PasswordCreationMessages({ isVisible, passwordInputErrors, value }: PasswordCreationMessagesProps) {
  const { successColor, errorColor } = useTheme().inputs.textInputDEPRECATED;

  if (!isVisible) {
    return null;
  }
  const rules = passwordInputErrors.map(({ message, test }) => {
    const met = Boolean(value) && test(value!);
    return { message, met, label: `${message}, ${met ? 'met' : 'not met'}` };
  });
  const strong = 'Your password is strong';
  const lines = rules.every(({ met }) => met) ? [{ message: strong, met: true, label: strong }] : rules;

  return (
    <View style={styles.list}>
      {lines.map(({ message, met, label }, index) => (
        <View key={`password-input-error-${index}`} style={styles.line} testID={testIDs.newPassword.newPasswordError}>
          {met ? <CheckIcon color={successColor} /> : <CloseIcon color={errorColor} />}
          <Typography preset="body-M-regular" accessibilityLabel={label} style={styles.message}>
            {message}
          </Typography>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: -24, marginBottom: 24 },
  line: { flexDirection: 'row', alignItems: 'center', paddingTop: 8 },
  message: { marginLeft: 6 },
});
