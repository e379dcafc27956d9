import { identity } from '@/platform/identity';
import type { Grant } from '@/platform/identity/types';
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
  let logouts = 0;
  let refreshUnderWay: Promise<void> | undefined;
  const heardOf = new Set<string>();

  function setAccessToken(token: string | undefined) {
    accessToken = token;
    void setLastLoggedInAt(token ? new Date().toISOString() : undefined);
  }

  /** The SDK has kept a token that came too late: it may stay there only if it is of the member who is in. */
  async function drop(token: string) {
    if (accessToken && readClaims(token)?.sub === readClaims(accessToken)?.sub) return;
    try {
      await identity.clearTokens();
    } catch (error) {
      logError(error, tagsFor('dropToken'));
    }
  }

  /** Takes the token of a login; what the login has to store is stored before anybody hears of it. */
  async function accept(
    token: string,
    keepCredentials?: () => Promise<void>,
    isStillWanted = () => true,
  ): Promise<'accepted' | 'refused' | 'failed'> {
    try {
      const isAllowed = await isMember();
      if (!isStillWanted()) {
        await drop(token);
      } else if (isAllowed) {
        setAccessToken(token);
        await keepCredentials?.();
        return 'accepted';
      } else {
        setAccessToken(undefined);
        await Promise.all([identity.clearTokens(), secureStorage.clearUserCredentials()]);
        return 'refused';
      }
    } catch (error) {
      logError(error, tagsFor('acceptToken'));
    }
    return 'failed';
  }

  async function refresh() {
    const before = accessToken;
    const token = await oktaService.refreshTokensWithRetry();
    if (accessToken === before) {
      // Without an answer from the provider the login stands as it was.
      if (token !== undefined) setAccessToken(token);
    } else if (token) {
      // The member has logged out or in again in the meantime.
      await drop(token);
    }
  }

  return {
    getAccessToken: () => accessToken,
    accept,
    /** A sign-in counts until it has ended or the member has logged out. */
    beginSignIn() {
      const logoutsBefore = logouts;
      let hasEnded = false;
      const isStillWanted = () => !hasEnded && logouts === logoutsBefore;
      return {
        /** Asks the provider, whose answer may come after everybody has given up on it. */
        async ask<Input>(call: (input: Input) => Promise<Grant>, input: Input) {
          const grant = await call(input);
          if (!isStillWanted() && grant.access_token) await drop(grant.access_token);
          return grant;
        },
        accept: (token: string, keepCredentials?: () => Promise<void>) => accept(token, keepCredentials, isStillWanted),
        end() {
          hasEnded = true;
        },
      };
    },
    logOut() {
      logouts += 1;
      setAccessToken(undefined);
    },
    /** The provider tells of each login twice, by its answer and by an event, in either order. True at the second time. */
    isToldTwice(token: string) {
      if (heardOf.delete(token)) return true;
      heardOf.add(token);
      return false;
    },
    /** One at a time: whoever asks meanwhile waits for the same answer. */
    refresh: () => (refreshUnderWay ??= refresh().finally(() => (refreshUnderWay = undefined))),
  };
}
