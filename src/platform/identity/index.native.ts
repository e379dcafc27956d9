import {
  authenticate,
  clearTokens,
  createConfig,
  EventEmitter,
  getIdToken,
  isAuthenticated,
  refreshTokens,
  revokeAccessToken,
  revokeIdToken,
  signIn,
} from '@okta/okta-react-native';

import { comesToFront, readAppState, startWaiting } from '@/platform/appState';
import { atMost } from '@/platform/atMost';

import { httpIdentity } from './httpIdentity';
import { isRefusingStatus, LoginRefusal, MissingLogin } from './refusal';
import type { Identity } from './types';

/** How the SDK's halves put it that they got no answer, in `message` or in the `detail` below it. */
const NO_ANSWER = /network (error|request failed)|fetch failed|server error|connection error|non-200/i;

type Failure = { message?: string; detail?: { message?: string; status?: unknown; xhr?: { status?: number } } };

/** The app knows a failed connection by one text, and must not take it for a refusal. */
function withKnownWords<Input extends unknown[], Answer>(call: (...input: Input) => Promise<Answer>) {
  return async (...input: Input): Promise<Answer> => {
    try {
      return await call(...input);
    } catch (error) {
      const { message, detail } = error as Failure;
      // A provider in trouble has refused nothing; the SDK calls that an "Unknown error".
      const isUnanswered = NO_ANSWER.test(`${message} ${detail?.message}`) || Number(detail?.xhr?.status) >= 500;
      if (isUnanswered) throw new TypeError('Network request failed', { cause: error });
      // A locked account, for example, comes with a status in words.
      const isRefused = isRefusingStatus(Number(detail?.xhr?.status)) || typeof detail?.status === 'string';
      throw isRefused ? new LoginRefusal(message, { cause: error }) : error;
    }
  };
}

/**
 * What the provider says of a login that has ended, in the middle of iOS's own words. Any other failure to renew leaves
 * the login as it is, since a lost connection has many names.
 */
const LOGIN_HAS_ENDED = /refresh token is invalid|invalid_grant/i;
/** What the SDK's halves say where they find no login. */
const NO_LOGIN = /user is not authenticated|tokens not found/i;

/** The SDK gives up after 25 s on Android, and after 60 s on iOS. A request that it never ends must not keep everybody out. */
const LIMIT_MS = 70_000;

async function renew() {
  try {
    const grant = await atMost(LIMIT_MS, refreshTokens());
    if (!grant) throw new Error('The renewal has not ended');
    return grant;
  } catch (error) {
    const { message = '' } = error as Failure;
    if (LOGIN_HAS_ENDED.test(message)) throw new LoginRefusal(message, { cause: error });
    const isMissing = NO_LOGIN.test(message) && readAppState() === 'active';
    throw isMissing ? new MissingLogin(message, { cause: error }) : error;
  }
}

/** So long the app waits for a login. */
const LOGIN_WAIT_MS = 10_000;

let latestLogin: Promise<unknown> = Promise.resolve();
let latestRenewal: Promise<unknown> = Promise.resolve();

/** The SDK keeps what a renewal brings, whoever has logged in meanwhile. So neither begins while the other runs. */
function afterRenewals<Input, Answer>(logIn: (input: Input) => Promise<Answer>) {
  return (input: Input) => {
    const waited = startWaiting();
    const answer = latestRenewal.then(() => {
      // She has been told that it failed, and may have pressed again: both at once would clear each other away.
      if (waited() >= LOGIN_WAIT_MS) throw new TypeError('Network request failed');
      return logIn(input);
    });
    latestLogin = atMost(LIMIT_MS, answer).catch(() => {});
    return answer;
  };
}

/** Nor do two renewals run at once: a login that is used twice looks stolen to the provider, which may end it. */
function renewInTurn() {
  const answer = Promise.all([latestRenewal, latestLogin]).then(renew);
  latestRenewal = answer.catch(() => {});
  return answer;
}

/** A locked iPhone can't read the login that it holds, and keeps nothing of what a renewal brings, which may use it up. */
async function renewInFront() {
  if (readAppState() === 'background') await comesToFront();
  return renewInTurn();
}

function clear() {
  const isCleared = clearTokens();
  // What a renewal brings yet goes too, before anybody logs in.
  latestRenewal = latestRenewal.then(clearTokens).catch(() => {});
  return isCleared;
}

export const sdkIdentity: Identity = {
  createConfig,
  signIn: afterRenewals(withKnownWords(signIn)),
  authenticate: afterRenewals(withKnownWords(authenticate)),
  refreshTokens: renewInFront,
  isAuthenticated,
  getIdToken,
  revokeIdToken,
  revokeAccessToken,
  clearTokens: clear,
  events: EventEmitter,
};

// The SDK refuses addresses without a certificate, such as that of the local back end.
export const identity = process.env.EXPO_PUBLIC_ENV === 'local' ? httpIdentity : sdkIdentity;
