import { useToast } from '@/components/toast/ToastProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { useWhen } from '@/shared/hooks/useWhen';

import { ContainedButton, type ContainedButtonProps } from './ContainedButton';

/** Takes one press at a time. While it waits it keeps its colour, on which the spinner can be seen. */
export function SubmitButton({ loading, disabled, style, ...rest }: ContainedButtonProps) {
  const { dismissToast } = useToast();
  // What was said of the last try must not stand over the page that this one opens.
  useWhen(loading, dismissToast);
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
