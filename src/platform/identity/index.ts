import { appFetch } from '@/platform/fetch';

import type { Identity } from './types';

export const identity: Identity = {
  createConfig: async ({ discoveryUri }) => {
    const answer = await appFetch(`${discoveryUri}/.well-known/openid-configuration`);
    // The browser holds the connection until the answer has been read.
    await answer.text();
    return answer.ok;
  },
};
