import { useState } from 'react';
import { Keyboard } from 'react-native';

import { SingleTextInputScreenLayout } from '@/components/forms/SingleTextInputScreenLayout';
import { useToast } from '@/components/toast/ToastProvider';
import { UsernameInput } from '@/features/Auth/recovery/UsernameInput';
import { useConfig } from '@/services/config/ConfigProvider';
import { logError } from '@/services/logging/log';
import { navigate } from '@/services/navigation/navigation';
import { useFromHere } from '@/services/navigation/useFromHere';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { stripNonDigits } from '@/shared/format/contact';
import { createForgotPasswordFormMachine } from '@/shared/forms/accountForms';
import { formErrorMessage } from '@/shared/forms/errors';
import { useForm } from '@/shared/forms/useForm';
import { testIDs } from '@/shared/testIDs';

import { userForgotPassword } from './operations';

export function ForgotPasswordScreen() {
  const { phoneNumber } = useRouteParams('ForgotPasswordScreen');
  const { webUrl } = useConfig();
  const { showToast } = useToast();
  const fromHere = useFromHere();
  const [typed, setTyped] = useState(phoneNumber ?? '');

  const sendLink = async ({ emailOrPhoneNumber }: { emailOrPhoneNumber: string }) => {
    Keyboard.dismiss();
    const isEmail = emailOrPhoneNumber.includes('@');
    const username = isEmail ? emailOrPhoneNumber : stripNonDigits(emailOrPhoneNumber);
    await userForgotPassword({ username, factor: isEmail ? 'EMAIL' : 'SMS', baseUrl: `${webUrl}/reset-password` }).then(
      () => fromHere(() => navigate('ForgotPasswordConfirmationScreen', { username })),
      (error) => {
        logError(error, { tags: { component: 'ForgotPasswordScreen', action: 'userForgotPassword' } });
        fromHere(() => showToast({ text: formErrorMessage(error), variant: 'warning' }));
      },
    );
  };
  const form = useForm({
    createMachine: createForgotPasswordFormMachine,
    fields: { emailOrPhoneNumber: typed },
    onSubmit: sendLink,
  });

  return (
    <SingleTextInputScreenLayout
      screenTestID={testIDs.screens.forgotPassword}
      screenHeaderText="Forgot your password?"
      screenSubtitleText="Enter the email or mobile phone number associated with your Vesk account to change your password."
      onDoneText="Continue"
      onDone={form.submit}
      loading={form.isBusy}
      nextButtonTestID={testIDs.buttons.forgotPassword}
      renderScreenInput={() => (
        <UsernameInput
          value={typed}
          returnKeyType="done"
          error={form.errors.emailOrPhoneNumber}
          onChangeText={(text) => {
            form.handleEdit();
            setTyped(text);
          }}
          onBlur={() => form.check('emailOrPhoneNumber')}
          onSubmitEditing={form.submit}
        />
      )}
    />
  );
}
