import { useAuth } from '@/services/auth/AuthContext';

/** Whether a login is under way, until the app opens: what started it has to stay busy so long. */
export function useIsLoggingIn() {
  const { authState } = useAuth();
  return Boolean(authState?.matches('isNotLoggedIn') && !authState.matches('isNotLoggedIn.idle'));
}
