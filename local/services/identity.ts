import type { Service } from '../http';

export const identity: Service = {
  name: 'identity',
  routes: [
    {
      path: 'GET /oauth2/:serverId/.well-known/openid-configuration',
      answer: ({ headers, params }) => {
        const issuer = `http://${headers.host}/oauth2/${params.serverId}`;
        return { body: { issuer, token_endpoint: `${issuer}/v1/token`, revocation_endpoint: `${issuer}/v1/revoke` } };
      },
    },
  ],
};
