export type IdentityConfig = {
  clientId: string;
  discoveryUri: string;
  redirectUri: string;
  endSessionRedirectUri: string;
  scopes: string[];
  requireHardwareBackedKeyStore: boolean;
};

/** The identity provider that holds the members' logins. */
export type Identity = {
  /** Must come before every other call; answers exactly true on success. */
  createConfig(config: IdentityConfig): Promise<boolean>;
};
