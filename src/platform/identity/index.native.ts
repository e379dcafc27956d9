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

import { httpIdentity } from './httpIdentity';
import { isRefusingStatus, LoginRefusal } from './refusal';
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
 * What the provider says of a login that has ended, in the middle of iOS's own words, and what the SDK's halves say
 * where they hold none. Any other failure to renew leaves the login as it is, since a lost connection has many names.
 */
const LOGIN_HAS_ENDED = /refresh token is invalid|invalid_grant|user is not authenticated|tokens not found/i;

async function renew() {
  try {
    return await refreshTokens();
  } catch (error) {
    const { message = '' } = error as Failure;
    throw LOGIN_HAS_ENDED.test(message) ? new LoginRefusal(message, { cause: error }) : error;
  }
}

export const sdkIdentity: Identity = {
  createConfig,
  signIn: withKnownWords(signIn),
  authenticate: withKnownWords(authenticate),
  refreshTokens: renew,
  isAuthenticated,
  getIdToken,
  revokeIdToken,
  revokeAccessToken,
  clearTokens,
  events: EventEmitter,
};

// The SDK refuses addresses without a certificate, such as that of the local back end.
export const identity = process.env.EXPO_PUBLIC_ENV === 'local' ? httpIdentity : sdkIdentity;
