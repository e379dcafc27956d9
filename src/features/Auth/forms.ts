import { isValidRecoveryCode, readCode } from '@/shared/format/contact';
import { createStateMachine, type Submit } from '@/shared/forms/createStateMachine';
import {
  emailOrPhoneNumberValidation,
  emailValidation,
  nameValidation,
  passwordValidation,
  required,
} from '@/shared/forms/validation';

export type LoginFields = { password: string; phoneNumber: string };

export const createLoginPhoneNumberPasswordFormMachine = (onSubmit: Submit<LoginFields>) =>
  createStateMachine({
    name: 'login_phonenumber_password_form',
    schema: { password: { rules: [required] }, phoneNumber: { rules: [required] } },
    initialContext: { fields: { password: '', phoneNumber: '' } },
    onSubmit,
  });

export const createForgotPasswordV2FormMachine = (onSubmit: Submit<{ username: string }>) =>
  createStateMachine({
    name: 'forgot_password_form',
    schema: { username: emailOrPhoneNumberValidation },
    initialContext: { fields: { username: '' } },
    onSubmit,
  });

export const createOneTimeCodeFormMachine = (onSubmit: Submit<{ code: string }>) =>
  createStateMachine({
    name: 'one_time_code_form',
    schema: {
      code: {
        read: readCode,
        rules: [
          {
            name: 'valid-one-time-forgot-password-code',
            message: 'Please enter a valid code.',
            test: (value: string) => !value || isValidRecoveryCode(value),
          },
          required,
        ],
      },
    },
    initialContext: { fields: { code: '' } },
    onSubmit,
  });

export const createEnterNewPasswordFormMachine = (onSubmit: Submit<{ password: string }>) =>
  createStateMachine({
    name: 'enter_new_password_form',
    schema: { password: passwordValidation },
    initialContext: { fields: { password: '' } },
    onSubmit,
  });

type ProfileFields = { firstName: string; lastName: string; emailAddress: string; password: string };

export const createProfileFormMachine = (onSubmit: Submit<ProfileFields>) =>
  createStateMachine({
    name: 'register_create_password',
    schema: {
      firstName: nameValidation,
      lastName: nameValidation,
      emailAddress: emailValidation,
      password: passwordValidation,
    },
    initialContext: { fields: { firstName: '', lastName: '', emailAddress: '', password: '' } },
    onSubmit,
  });

export const createLoginPasswordFormMachine = (onSubmit: Submit<{ password: string }>) =>
  createStateMachine({
    name: 'login_password_form',
    schema: { password: { rules: [required] } },
    initialContext: { fields: { password: '' } },
    onSubmit,
  });
