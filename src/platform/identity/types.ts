export type IdentityConfig = {
  clientId: string;
  discoveryUri: string;
  redirectUri: string;
  endSessionRedirectUri: string;
  scopes: string[];
  requireHardwareBackedKeyStore: boolean;
};

export type Grant = { access_token?: string };

/** The identity provider that holds the members' logins. It keeps the tokens itself, sealed. */
export type Identity = {
  /** Must come before every other call; answers exactly true on success. */
  createConfig(config: IdentityConfig): Promise<boolean>;
  /** Fails with `LoginRefusal` where the provider turns these down. */
  signIn(credentials: { username: string; password: string }): Promise<Grant>;
  /** Signs in with a token that the programme gives once, after a registration or a new password. */
  authenticate(once: { sessionToken: string }): Promise<Grant>;
  /**
   * Fails with `LoginRefusal` only where the login has ended, and with `MissingLogin` where the phone finds none. What it
   * brings after `clearTokens` or another sign-in isn't kept.
   */
  refreshTokens(): Promise<Grant>;
  isAuthenticated(): Promise<{ authenticated: boolean }>;
  getIdToken(): Promise<{ id_token: string }>;
  revokeIdToken(): Promise<unknown>;
  revokeAccessToken(): Promise<unknown>;
  clearTokens(): Promise<unknown>;
  /** "signInSuccess" with a `Grant` comes after every sign-in, "onError" with any record after a failed one. */
  events: {
    addListener(name: 'signInSuccess' | 'onError', listener: (payload: any) => void): unknown;
    removeAllListeners(name: 'signInSuccess' | 'onError'): void;
  };
};
