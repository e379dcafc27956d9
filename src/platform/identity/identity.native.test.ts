import { clearTokens, refreshTokens, signIn } from '@okta/okta-react-native';

import * as appState from '@/platform/appState';

import { sdkIdentity } from './index.native';
import { LoginRefusal } from './refusal';

jest.mock('@okta/okta-react-native', () => ({
  clearTokens: jest.fn(async () => true),
  refreshTokens: jest.fn(),
  signIn: jest.fn(),
}));

const failure = (detail: object) => Object.assign(new Error('Sign in was not authorized'), { detail });

test.each([
  [
    'a lost connection',
    { message: 'fetch failed: The Internet connection appears to be offline.' },
    'Network request failed',
  ],
  ['a provider in trouble', { message: 'Unknown error', xhr: { status: 503 } }, 'Network request failed'],
  ['a refusal', { message: 'Authentication failed', xhr: { status: 401 } }, LoginRefusal],
  ['a locked account', { message: 'Transaction status other than "SUCCESS"', status: 'LOCKED_OUT' }, LoginRefusal],
])('on a phone a login tells %s', async (_case, detail, message) => {
  jest.mocked(signIn).mockRejectedValueOnce(failure(detail));
  await expect(sdkIdentity.signIn({ username: 'a', password: 'b' })).rejects.toThrow(message);
});

test.each([
  ['Unable to resolve host "login.vesk.example": No address associated with hostname', false],
  ['timeout', false],
  ['Error fetching fresh tokens: The Internet connection appears to be offline.', false],
  ['The refresh token is invalid or expired.', true],
  ['Error fetching fresh tokens: invalid_grant: The refresh token is invalid or expired.', true],
  ['User is not authenticated, cannot perform the specific action', true],
])('on a phone a renewal that fails with "%s" ends the login: %s', async (message, isRefusal) => {
  jest.mocked(refreshTokens).mockRejectedValueOnce(new Error(message));
  const failure = await sdkIdentity.refreshTokens().catch((error) => error);
  expect(failure.message).toBe(message);
  expect(failure instanceof LoginRefusal).toBe(isRefusal);
});

test('a locked iPhone, which cannot read the login that it holds, has refused nothing', async () => {
  jest.spyOn(appState, 'readAppState').mockReturnValueOnce('background');
  jest.mocked(refreshTokens).mockRejectedValueOnce(new Error('User is not authenticated, cannot perform the …'));
  const failure = await sdkIdentity.refreshTokens().catch((error) => error);
  expect(failure).not.toBeInstanceOf(LoginRefusal);
});

test('what a renewal brings after a logout is cleared before the next login begins, which the SDK would keep', async () => {
  const store: string[] = [];
  let renew = () => {};
  const write = (token: string) => () => {
    store.push(token);
    return { access_token: token } as any;
  };
  jest.mocked(refreshTokens).mockReturnValueOnce(new Promise<void>((resolve) => (renew = resolve)).then(write('old')));
  jest.mocked(signIn).mockImplementationOnce(async () => write('new')());
  jest.mocked(clearTokens).mockImplementation(async () => {
    store.length = 0;
    return true;
  });

  const renewal = sdkIdentity.refreshTokens();
  await sdkIdentity.clearTokens();
  const login = sdkIdentity.signIn({ username: 'a', password: 'b' });
  await new Promise(setImmediate);
  expect(store).toEqual([]);
  renew();
  await Promise.all([renewal, login]);
  expect(store).toEqual(['new']);
});

test('two renewals never use the same login at once', async () => {
  let end = () => {};
  const held = new Promise<void>((resolve) => (end = resolve)).then(() => ({ access_token: 'a' }) as any);
  jest
    .mocked(refreshTokens)
    .mockClear()
    .mockReturnValueOnce(held)
    .mockResolvedValueOnce({ access_token: 'b' } as any);
  const both = Promise.all([sdkIdentity.refreshTokens(), sdkIdentity.refreshTokens()]);
  await new Promise(setImmediate);
  expect(refreshTokens).toHaveBeenCalledTimes(1);
  end();
  expect(await both).toEqual([{ access_token: 'a' }, { access_token: 'b' }]);
});

test('a login that waited for a renewal until it was given up is not sent any more', async () => {
  let end = () => {};
  const held = new Promise<void>((resolve) => (end = resolve)).then(() => ({ access_token: 'a' }) as any);
  jest.mocked(refreshTokens).mockReturnValueOnce(held);
  jest
    .mocked(signIn)
    .mockClear()
    .mockResolvedValueOnce({ access_token: 'b' } as any);
  void sdkIdentity.refreshTokens();
  const now = jest.spyOn(Date, 'now').mockReturnValueOnce(0);
  const givenUp = sdkIdentity.signIn({ username: 'a', password: 'b' }).catch((error) => error.message);
  now.mockRestore();
  const next = sdkIdentity.signIn({ username: 'a', password: 'b' });
  end();
  expect(await givenUp).toBe('Network request failed');
  expect(await next).toEqual({ access_token: 'b' });
  expect(signIn).toHaveBeenCalledTimes(1);
});
