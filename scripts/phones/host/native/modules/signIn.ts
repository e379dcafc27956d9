/** The login SDK, which only a release uses. It speaks to the provider itself, and keeps its tokens. */
import { host } from '../host';
import { emit } from './events';

let issuer = '';
let clientId = '';
let tokens: Record<string, string> | null = null;

const refusal = (code: string, message: string) => Object.assign(new Error(message), { code });
const keep = (given: typeof tokens) => {
  tokens = given;
  if (given) host.secrets.set('okta-sdk', JSON.stringify(given));
  else host.secrets.delete('okta-sdk');
};

function askForTokens(values: Record<string, string>) {
  const body = Object.entries({ client_id: clientId, ...values })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  return new Promise<Record<string, string>>((resolve, reject) => {
    let status = 0;
    host.request(
      { method: 'POST', url: `${issuer}/v1/token`, headers, body },
      {
        head: (given) => void (status = given),
        done: (bytes) => {
          const answer = JSON.parse(host.toText(bytes) || '{}');
          if (status < 400) resolve(answer);
          else reject(refusal('-600', answer.error_description ?? 'Okta Oidc error'));
        },
        failed: (message) => reject(refusal('-600', message)),
      },
    );
  });
}

export const signIn = {
  createConfig: (...given: any[]) => {
    [clientId, , , issuer] = given;
    tokens = JSON.parse(host.secrets.get('okta-sdk') ?? 'null');
    host.later(() => given.find((one) => typeof one === 'function')(true));
  },
  authenticate: async (session_token: string) => {
    keep(await askForTokens({ grant_type: 'session_token', session_token }));
    const answer = { resolve_type: 'authorized', access_token: tokens!.access_token };
    emit('signInSuccess', answer);
    return answer;
  },
  refreshTokens: async () => {
    if (!tokens?.refresh_token) throw refusal('-500', 'User is not authenticated, cannot refresh tokens');
    const fresh = await askForTokens({ grant_type: 'refresh_token', refresh_token: tokens.refresh_token });
    keep({ ...tokens, ...fresh });
    const { access_token, id_token, refresh_token } = tokens;
    return { access_token, id_token, refresh_token };
  },
  isAuthenticated: async () => ({ authenticated: Boolean(tokens?.access_token) }),
  getIdToken: async () => ({ id_token: tokens?.id_token }),
  revokeAccessToken: async () => true,
  revokeIdToken: async () => true,
  clearTokens: async () => {
    keep(null);
    return true;
  },
};
