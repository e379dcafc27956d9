import { TextInput, type TextInputProps } from '@/components/inputs/TextInput';
import { replayClasses } from '@/services/replay/replayClasses';

export function PasswordInput({ placeholder = 'Password', ...props }: TextInputProps) {
  return (
    <TextInput
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      autoComplete="password"
      autoCapitalize="none"
      autoCorrect={false}
      fsClass={replayClasses.mask}
      {...props}
    />
  );
}

/** Shows the rules while it has the focus. */
export const NewPasswordInput = (props: TextInputProps) => <PasswordInput autoComplete="newPassword" {...props} />;
