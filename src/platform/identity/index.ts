import { appFetch } from '@/platform/fetch';

import type { Identity } from './types';

export const identity: Identity = {
  createConfig: async ({ discoveryUri }) => {
    const answer = await appFetch(`${discoveryUri}/.well-known/openid-configuration`);
    return answer.ok;
  },
};
