import { TextInput, type TextInputProps } from '@/components/inputs/TextInput';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

export function PhoneNumberInput(props: TextInputProps) {
  return (
    <TextInput
      placeholder="Mobile Phone Number"
      accessibilityLabel="Mobile Phone Number"
      keyboardType="phone-pad"
      autoComplete="username"
      autoCapitalize="none"
      autoCorrect={false}
      testID={testIDs.inputs.phoneNumber}
      fsClass={replayClasses.mask}
      {...props}
    />
  );
}
