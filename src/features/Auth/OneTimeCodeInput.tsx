import { Pressable, StyleSheet } from 'react-native';

import { TextInput, type TextInputProps } from '@/components/inputs/TextInput';
import { BodySmallRegular } from '@/design/typography/elements';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

export function OneTimeCodeInput(props: TextInputProps) {
  return (
    <TextInput
      placeholder="Code"
      accessibilityLabel="Code"
      keyboardType="numeric"
      autoComplete="oneTimeCode"
      autoCapitalize="none"
      autoCorrect={false}
      autoFocus
      returnKeyType="done"
      fsClass={replayClasses.mask}
      {...props}
    />
  );
}

export function SendCodeAgainLink({ color, onPress }: { color: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={{ top: 10, bottom: 10 }}
      style={styles.link}
      testID={testIDs.buttons.resendVerificationCode}
      onPress={onPress}
    >
      <BodySmallRegular style={[styles.underlined, { color }]}>Send Code Again</BodySmallRegular>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
