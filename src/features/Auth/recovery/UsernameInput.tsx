import { TextInput, type TextInputProps } from '@/components/inputs/TextInput';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

export function UsernameInput(props: TextInputProps) {
  return (
    <TextInput
      placeholder="Email or mobile phone number"
      accessibilityLabel="Email or mobile phone number"
      // In the phone's largest text the placeholder would lose its end.
      maxFontSizeMultiplier={1.25}
      autoComplete="username"
      maskDisabled
      autoCapitalize="none"
      autoCorrect={false}
      testID={testIDs.inputs.forgotPassword}
      fsClass={replayClasses.mask}
      {...props}
    />
  );
}
