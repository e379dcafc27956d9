import { identity } from '@/platform/identity';
import { userGroups } from '@/services/config/environments';
import { logError } from '@/services/logging/log';

import { secureStorage } from './credentials';
import { oktaService, setLastLoggedInAt } from './oktaService';
import { readClaims, validateNotRole } from './tokens';

const tagsFor = (action: string) => ({ tags: { component: 'AuthProvider', action } });

/** Practices and administrators have logins at the same provider, but the app is for members. */
async function isMember() {
  const { id_token } = await identity.getIdToken();
  const tokens = { idToken: { claims: readClaims(id_token) } };
  return Object.values(userGroups).every((group) => validateNotRole(group)(tokens));
}

/** Holds the access token, in memory only, and decides which tokens count. */
export function createSession() {
  let accessToken: string | undefined;
  let keepCredentials: (() => Promise<void>) | undefined;
  let latest: { token: string; acceptance: Promise<boolean> } | undefined;
  let refreshUnderWay: Promise<void> | undefined;

  function setAccessToken(token: string | undefined) {
    accessToken = token;
    void setLastLoggedInAt(token ? new Date().toISOString() : undefined);
  }

  async function judge(token: string): Promise<boolean> {
    try {
      if (await isMember()) {
        setAccessToken(token);
        await keepCredentials?.();
        return true;
      }
      setAccessToken(undefined);
      await Promise.all([identity.clearTokens(), secureStorage.clearUserCredentials()]);
    } catch (error) {
      logError(error, tagsFor('acceptToken'));
    }
    return false;
  }

  async function refresh() {
    const before = accessToken;
    const token = await oktaService.refreshTokensWithRetry();
    if (accessToken === before) {
      // Without an answer from the provider the login stands as it was.
      if (token !== undefined) setAccessToken(token);
    } else if (token && !accessToken) {
      // The member has logged out in the meantime: the SDK must not keep what it was just given.
      await identity.clearTokens();
    }
  }

  return {
    getAccessToken: () => accessToken,
    setAccessToken,
    /** A sign-in begins; what it has to store is stored before its token counts. */
    expectGrant(keep?: () => Promise<void>) {
      keepCredentials = keep;
    },
    /** Each sign-in gives its token twice, as answer and as event: the second one waits for the first. */
    accept(token: string): Promise<boolean> {
      if (latest?.token !== token) latest = { token, acceptance: judge(token) };
      return latest.acceptance;
    },
    /** One at a time: whoever asks meanwhile waits for the same answer. */
    refresh: () => (refreshUnderWay ??= refresh().finally(() => (refreshUnderWay = undefined))),
  };
}
