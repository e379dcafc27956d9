import { useEffect } from 'react';

import { useToast, type ToastVariant } from '@/components/toast/ToastProvider';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

export default { title: 'Toast' } satisfies StoryKind;

const ONE_LINE = 'This is a toast notification.';
const LINES = 'This is a toast notification that contains multiple lines of text.';
const LINES_WITH_DISMISS = 'This is a toast notification that contains multiple lines of text and dismiss button.';

type ToastNotifierProps = {
  text: string;
  variant: ToastVariant;
  isCloseable?: boolean;
};

function ToastNotifier({ text, variant, isCloseable = false }: ToastNotifierProps) {
  const { showToast } = useToast();
  useEffect(() => showToast({ text, variant, isCloseable }), [showToast, text, variant, isCloseable]);
  return null;
}

const toast = (variant: ToastVariant, text: string, isCloseable?: boolean): Story => ({
  render: () => <ToastNotifier variant={variant} text={text} isCloseable={isCloseable} />,
});

export const Error = toast('error', ONE_LINE);
export const ErrorMultipleLineText = toast('error', LINES);
export const ErrorMultipleLineTextWithDismiss = toast('error', LINES_WITH_DISMISS, true);
export const ErrorWithDismiss = toast('error', ONE_LINE, true);
export const Success = toast('success', ONE_LINE);
export const SuccessMultipleLineText = toast('success', LINES);
export const SuccessMultipleLineTextWithDismiss = toast('success', LINES_WITH_DISMISS, true);
export const SuccessWithDismiss = toast('success', ONE_LINE, true);
export const Warning = toast('warning', ONE_LINE);
export const WarningMultipleLineText = toast('warning', LINES);
export const WarningMultipleLineTextWithDismiss = toast('warning', LINES_WITH_DISMISS, true);
export const WarningWithDismiss = toast('warning', ONE_LINE, true);
