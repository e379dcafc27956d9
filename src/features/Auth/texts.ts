import type { ToastRequest } from '@/components/toast/ToastProvider';
import { testIDs } from '@/shared/testIDs';

export { TRY_AGAIN_LATER } from '@/services/graphql/answers';

export const CODE_SENT: ToastRequest = {
  text: 'Sent verification code',
  variant: 'success',
  testID: testIDs.toast.verificationCodeSent,
  isCloseable: true,
};
