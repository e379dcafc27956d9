import { useNavigation } from '@react-navigation/native';

import { useToast } from '@/components/toast/ToastProvider';
import { useAuth } from '@/services/auth/AuthContext';
import { logError } from '@/services/logging/log';
import { reset, returnTo } from '@/services/navigation/navigation';

/** The ways out of the pages that a link has opened. A member who is logged in stays so. */
export function useLeaveLink() {
  const navigation = useNavigation();
  const { getIsLoggedInAndTokenNotExpired } = useAuth();
  const { showToast } = useToast();

  const leave = () => {
    if (!navigation.isFocused()) return;
    if (getIsLoggedInAndTokenNotExpired?.()) returnTo('AppTabsNavigator');
    else reset('GetStartedScreen');
  };

  const giveUp = (error: unknown, tags: { component: string; action: string }) => {
    logError(error, { tags });
    showToast({ text: "We're sorry something went wrong.\nPlease try your request again.", variant: 'warning' });
    leave();
  };

  return { leave, giveUp };
}
