import { useAuthenticationSegmentEvents } from '@/features/Auth/authAnalytics';
import { useCachedLoggedOutUrl } from '@/services/linking/CachedLoggedOutUrlProvider';
import { navigate } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';

import { NewPasswordPage } from './passwordPages';

export function CreateNewPasswordScreen() {
  const { passwordResetId, code, username } = useRouteParams('CreateNewPasswordScreen');
  const { cachedLoggedOutURL } = useCachedLoggedOutUrl();
  const { trackCreateNewPasswordErrorTriggered } = useAuthenticationSegmentEvents(cachedLoggedOutURL);

  return (
    <NewPasswordPage
      autoFocus
      onChosen={(newPassword) =>
        navigate('CreateNewPasswordConfirmationScreen', { newPassword, passwordResetId, code, username })
      }
      onMistake={trackCreateNewPasswordErrorTriggered}
    />
  );
}
