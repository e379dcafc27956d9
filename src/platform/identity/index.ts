import type { Identity } from './types';

export const identity: Identity = {
  createConfig: async ({ discoveryUri }) => {
    const answer = await fetch(`${discoveryUri}/.well-known/openid-configuration`);
    return answer.ok;
  },
};
