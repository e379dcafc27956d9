import { createStateMachine, type SubmitResult } from '@/shared/forms/createStateMachine';
import { required } from '@/shared/forms/validation';

export type LoginFields = { password: string; phoneNumber: string };

export const createLoginPhoneNumberPasswordFormMachine = (onSubmit: (fields: LoginFields) => Promise<SubmitResult>) =>
  createStateMachine({
    name: 'login_phonenumber_password_form',
    schema: { password: { rules: [required] }, phoneNumber: { rules: [required] } },
    initialContext: { fields: { password: '', phoneNumber: '' } },
    onSubmit,
  });
