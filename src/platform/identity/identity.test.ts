import { identity } from '@/platform/identity';
import { secureStore } from '@/platform/secureStore';

const fetchMock = jest.mocked(globalThis.fetch);
const config = {
  discoveryUri: 'http://auth',
  clientId: 'C',
  redirectUri: '',
  endSessionRedirectUri: '',
  scopes: [],
  requireHardwareBackedKeyStore: false,
};

test('the start does not wait for the stored login, but a refresh does', async () => {
  let answerRead = (_text: string) => {};
  jest.spyOn(secureStore, 'getItem').mockReturnValueOnce(new Promise((resolve) => (answerRead = resolve)));
  fetchMock.mockImplementation(async () => new Response(JSON.stringify({ access_token: 'new' })));

  expect(await identity.createConfig(config)).toBe(true);
  const refresh = identity.refreshTokens();
  answerRead(JSON.stringify({ refresh_token: 'kept' }));
  expect(await refresh).toEqual({ access_token: 'new' });
  expect(String(fetchMock.mock.lastCall![1]!.body)).toContain('refresh_token=kept');
});
