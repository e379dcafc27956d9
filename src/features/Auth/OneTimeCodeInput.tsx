import { useState } from 'react';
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

type SendCodeAgainLinkProps = { color: string; sendCode: () => Promise<void> };

export function SendCodeAgainLink({ color, sendCode }: SendCodeAgainLinkProps) {
  // Each code ends the one before: a second tap would make the first message useless.
  const [isSending, setIsSending] = useState(false);
  const sendOnce = () => {
    setIsSending(true);
    void sendCode().finally(() => setIsSending(false));
  };

  return (
    <Pressable
      accessibilityRole="link"
      disabled={isSending}
      hitSlop={{ top: 10, bottom: 10 }}
      style={styles.link}
      testID={testIDs.buttons.resendVerificationCode}
      onPress={sendOnce}
    >
      <BodySmallRegular style={[styles.underlined, { color }]}>Send Code Again</BodySmallRegular>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
