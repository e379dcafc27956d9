import { useTheme } from '@/design/theme/ThemeProvider';

import { ContainedButton, type ContainedButtonProps } from './ContainedButton';

/** Takes one press at a time. While it waits it keeps its colour, on which the spinner can be seen. */
export function SubmitButton({ loading, disabled, style, ...rest }: ContainedButtonProps) {
  const { backgroundColor } = useTheme().buttons.contained[rest.variant ?? 'primary'];
  return (
    <ContainedButton
      {...rest}
      loading={loading}
      disabled={disabled || loading}
      style={[loading && !disabled && { backgroundColor }, style]}
    />
  );
}
