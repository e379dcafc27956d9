import { readAppState } from '@/platform/appState';
import { atMost } from '@/platform/atMost';
import { identity } from '@/platform/identity';
import type { Grant } from '@/platform/identity/types';
import { isOffline } from '@/platform/network/isOffline';
import { userGroups } from '@/services/config/environments';
import { globalApolloClient } from '@/services/graphql/createApolloClient';
import { logError } from '@/services/logging/log';

import { secureStorage } from './credentials';
import { oktaService, setLastLoggedInAt } from './oktaService';
import { isTokenCurrent, memberOf, readClaims, setClockBy, validateNotRole } from './tokens';
import { currentSession } from './whileSessionLasts';

const tagsFor = (action: string) => ({ tags: { component: 'AuthProvider', action } });

/** So long a request waits for a new token, before it goes out with the old one. */
const REQUEST_WAIT_MS = 5000;
/** A token that never lasts seems old at once, and a renewal for each request would mend nothing. */
const RENEWAL_PAUSE_MS = 60_000;
/** A provider in trouble is not asked for each request: those that come meanwhile wait for the same next try. */
const PAUSE_AFTER_FAILURE_MS = 3000;

/** Practices and administrators have logins at the same provider, but the app is for members. */
async function isMember() {
  const { id_token } = await identity.getIdToken();
  const tokens = { idToken: { claims: readClaims(id_token) } };
  return Object.values(userGroups).every((group) => validateNotRole(group)(tokens));
}

/** Holds the access token, in memory only, and decides which tokens count. */
export function createSession() {
  /** Empty from when the provider ends the login until the logout that follows. */
  let accessToken: string | undefined;
  let receivedAt = 0;
  /** Since the last renewal of this token that has ended without an answer; a new token ends it at once. */
  let pause: Promise<void> | undefined;
  let endPause = () => {};
  /** Whose the app's data are. It outlasts a login that was refused, which she may renew by her password. */
  let memberId: string | undefined;
  let logouts = 0;
  let renewal: Promise<void> | undefined;
  let followRenewal = () => {};
  /** A request has gone out with it although it had run out. */
  let wornToken: string | undefined;
  const heardOf = new Set<string>();

  function setAccessToken(token: string | undefined) {
    accessToken = token;
    receivedAt = Date.now();
    pause = undefined;
    endPause();
    if (token) {
      memberId = memberOf(token);
      setClockBy(token);
    }
    void setLastLoggedInAt(token ? new Date().toISOString() : undefined);
  }

  const isOfAnother = (token: string) => memberId !== undefined && memberId !== memberOf(token);

  /** The SDK has kept a token that came too late: it may stay there only if it is of the member who is in. */
  async function drop(token: string) {
    if (accessToken && !isOfAnother(token)) return;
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
        setAccessToken('');
        await Promise.all([identity.clearTokens(), secureStorage.clearUserCredentials()]);
        return 'refused';
      }
    } catch (error) {
      logError(error, tagsFor('acceptToken'));
    }
    return 'failed';
  }

  async function renew(attempts?: number) {
    const [tokenBefore, sessionBefore] = [accessToken, currentSession()];
    const token = await oktaService.refreshTokensWithRetry(attempts);
    // What comes after the login has ended is nobody's.
    if (accessToken !== tokenBefore || currentSession() !== sessionBefore) return;
    // Without an answer from the provider the login stands as it was.
    if (token === undefined) {
      if (!isOffline()) pause = atMost(PAUSE_AFTER_FAILURE_MS, new Promise<void>((resolve) => (endPause = resolve)));
      return;
    }
    if (token && isOfAnother(token)) return drop(token);
    setAccessToken(token);
    // She may have been answered as a visitor, who holds nothing.
    if (token && tokenBefore && tokenBefore === wornToken) {
      globalApolloClient.refetchQueries({ include: 'active' }).catch(() => {});
    }
  }

  /** One at a time: whoever asks meanwhile waits for the same answer. */
  async function refresh(attempts?: number) {
    // A locked iPhone keeps nothing of what a renewal brings, which may use up the login that it holds.
    if (readAppState() === 'background') return;
    renewal ??= renew(attempts).finally(() => {
      renewal = undefined;
      followRenewal();
    });
    await renewal;
  }

  async function refreshForRequest(token: string) {
    if (!pause) return refresh();
    await pause;
    if (accessToken === token) await refresh(1);
  }

  return {
    getAccessToken: () => accessToken || undefined,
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
    /** Gives the renewal that is on its way: what it brings has to be cleared too. */
    logOut() {
      logouts += 1;
      if (accessToken !== '') memberId = undefined;
      setAccessToken(undefined);
      return renewal;
    },
    /** The provider has ended the login, and its logout has yet to come. */
    wasRefused: () => accessToken === '',
    knowsMember: () => memberId !== undefined,
    /** A login over one that stands, or after one that was refused, can be of another member. */
    isOfAnother,
    /** The provider tells of each login twice, by its answer and by an event, in either order. True at the second time. */
    isToldTwice(token: string) {
      if (heardOf.delete(token)) return true;
      heardOf.add(token);
      return false;
    },
    refresh,
    /** Calls the listener after each renewal, whoever asked for it. */
    onRenewal(listener: () => void) {
      followRenewal = listener;
    },
    /** For a request in the member's name: waits for a new token where hers has run out, and fails if her login ends. */
    async whenTokenIsReady() {
      const [token, sessionBefore] = [accessToken, currentSession()];
      if (!token || isTokenCurrent(token) || Date.now() - receivedAt < RENEWAL_PAUSE_MS) return;
      await atMost(REQUEST_WAIT_MS, refreshForRequest(token));
      if (!accessToken || currentSession() !== sessionBefore) throw new Error('The login has ended');
      if (accessToken === token) wornToken = token;
    },
  };
}

export type Session = ReturnType<typeof createSession>;
