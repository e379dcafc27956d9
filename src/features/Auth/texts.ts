import type { ToastRequest } from '@/components/toast/ToastProvider';
import { testIDs } from '@/shared/testIDs';

export const TRY_AGAIN_LATER = "We're sorry, something went wrong. Please try again later.";

export const CODE_SENT: ToastRequest = {
  text: 'Sent verification code',
  variant: 'success',
  testID: testIDs.toast.verificationCodeSent,
  isCloseable: true,
};
