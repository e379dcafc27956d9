import { use, useState, type ReactNode } from 'react';

import { AuthContext, type ResetLocation } from '@/services/auth/AuthContext';
import { readStoredToken, switchStoredSession } from '@/services/auth/storedSession';
import { reset } from '@/services/navigation/navigation';

/** Holds the session that the developer page stores. */
export function AuthProvider({ children }: { children: ReactNode }) {
  const defaults = use(AuthContext);
  const [startedInitialization, setStartedInitialization] = useState(false);
  const [authIsReady, setAuthIsReady] = useState(false);
  const [accessToken, setAccessToken] = useState<string>();
  const isLoggedIn = accessToken !== undefined;

  const checkAuthStatus = async () => {
    setStartedInitialization(true);
    setAccessToken(await readStoredToken());
    setAuthIsReady(true);
  };

  const signOutWithResetLocation = ({ screen, params }: ResetLocation) => {
    reset(screen, params);
    setAccessToken(undefined);
    void switchStoredSession(false);
  };

  const statePath = !authIsReady ? 'authIsLoading' : isLoggedIn ? 'isLoggedIn.idle' : 'isNotLoggedIn.idle';

  return (
    <AuthContext
      value={{
        ...defaults,
        startedInitialization,
        authIsReady,
        authState: { matches: (path) => `${statePath}.`.startsWith(`${path}.`) },
        checkAuthStatus,
        getAccessToken: () => accessToken,
        isLoggedIn,
        getIsLoggedInAndTokenNotExpired: () => isLoggedIn,
        signOut: () => signOutWithResetLocation({ screen: 'GetStartedScreen' }),
        signOutWithResetLocation,
      }}
    >
      {children}
    </AuthContext>
  );
}
