import { TextInput, type TextInputProps } from '@/components/inputs/TextInput';
import { replayClasses } from '@/services/replay/replayClasses';

export function NewPasswordInput(props: TextInputProps) {
  return (
    <TextInput
      placeholder="Password"
      accessibilityLabel="Password"
      autoComplete="newPassword"
      autoCapitalize="none"
      autoCorrect={false}
      fsClass={replayClasses.mask}
      {...props}
    />
  );
}
