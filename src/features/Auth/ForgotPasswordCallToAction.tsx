import { StyleSheet } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { BodySmallRegular } from '@/design/typography/elements';
import { navigate } from '@/services/navigation/navigation';

export function ForgotPasswordCallToAction({ phoneNumber }: { phoneNumber: string }) {
  const { forgotPasswordColor } = useTheme().auth;
  return (
    <BodySmallRegular
      accessibilityRole="link"
      style={[styles.link, { color: forgotPasswordColor }]}
      onPress={() => navigate('ForgotPasswordV2Screen', { username: phoneNumber })}
    >
      Forgot password?
    </BodySmallRegular>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', textDecorationLine: 'underline' },
});
