import { createContext, use } from 'react';

import type { RootRouteName, RootStackParams } from '@/services/navigation/routeParams';

import type { BiometricsSegmentEventType } from './biometricLogin';

export type AuthType = 'none' | 'signIn' | 'new';

export type Credentials = {
  username: string;
  password: string;
};

export type ResetLocation = {
  [Name in RootRouteName]: { screen: Name; params?: RootStackParams[Name] };
}[RootRouteName];

export type AuthContextValue = {
  /** The check of the stored session has begun. */
  startedInitialization: boolean;
  /** The check of the stored session has its answer. */
  authIsReady: boolean;
  /** Tests a dotted state path such as "isNotLoggedIn.loginStarted". */
  authState: { matches: (path: string) => boolean } | null;
  authType: AuthType;
  checkAuthStatus: () => Promise<void>;
  getAccessToken: () => string | undefined;
  /**
   * Ends at once for a visitor, and while the token is current. Otherwise it renews the token, or joins the renewal under
   * way, for 5 s at most. Fails where the login has ended meanwhile.
   */
  whenTokenIsReady: () => Promise<void>;
  isLoggedIn: boolean;
  /** The same test as `isLoggedIn`, made at the moment of the call. */
  getIsLoggedInAndTokenNotExpired?: () => boolean;
  sendAuthEvent: (name: string, payload?: object) => void;
  setAuthType: (type: AuthType) => void;
  signIn: (credentials: Credentials) => Promise<boolean>;
  signInWithSessionToken: (sessionToken: string, segmentEventType?: BiometricsSegmentEventType) => Promise<void>;
  signOut: () => void;
  signOutWithResetLocation: (location: ResetLocation) => void;
  biometricsAuth: () => Promise<void>;
  authorizeCredentials: (credentials: Credentials) => Promise<boolean>;
  finishSigningInWithBiometrics: () => void;
};

const doNothing = () => {};

export const AuthContext = createContext<AuthContextValue>({
  startedInitialization: false,
  authIsReady: false,
  authState: null,
  authType: 'none',
  checkAuthStatus: async () => {},
  getAccessToken: () => '',
  whenTokenIsReady: async () => {},
  isLoggedIn: false,
  sendAuthEvent: doNothing,
  setAuthType: doNothing,
  signIn: async () => false,
  signInWithSessionToken: async () => {},
  signOut: doNothing,
  signOutWithResetLocation: doNothing,
  biometricsAuth: async () => {},
  authorizeCredentials: async () => false,
  finishSigningInWithBiometrics: doNothing,
});

export const useAuth = () => use(AuthContext);

/**
 * Also while her token has run out and can't be renewed yet, but not once a logout has begun. For whatever would lead a
 * visitor to the login.
 */
export const useLoginStands = () => Boolean(useAuth().authState?.matches('isLoggedIn.idle'));
