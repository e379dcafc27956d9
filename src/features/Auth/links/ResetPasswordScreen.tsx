import { useState } from 'react';

import { PageGate } from '@/components/states/PageGate';
import { NewPasswordPage } from '@/features/Auth/recovery/passwordPages';
import { navigate } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { useOnMount } from '@/shared/hooks/useOnMount';

import { userVerifyForgotPassword } from './operations';
import { useLeaveLink } from './useLeaveLink';

async function exchangeToken(token?: string) {
  const stateToken = token && (await userVerifyForgotPassword({ token }))?.stateToken;
  if (!stateToken) throw new Error('State token does not exist!');
  return stateToken;
}

export function ResetPasswordScreen() {
  const { resetPasswordToken } = useRouteParams('ResetPasswordScreen');
  // A newer link, followed while this page is open, starts over.
  return <ResetPassword key={resetPasswordToken} token={resetPasswordToken} />;
}

function ResetPassword({ token }: { token?: string }) {
  const { giveUp } = useLeaveLink();
  const [exchanged, setExchanged] = useState<string>();

  useOnMount(() => {
    exchangeToken(token).then(setExchanged, (error) =>
      giveUp(error, { component: 'ResetPasswordScreen', action: 'verifyResetPasswordToken' }),
    );
  });

  return (
    <PageGate needs={exchanged} loading>
      {(stateToken) => (
        <NewPasswordPage
          onChosen={(password) => navigate('ResetPasswordConfirmationScreen', { password, stateToken })}
        />
      )}
    </PageGate>
  );
}
