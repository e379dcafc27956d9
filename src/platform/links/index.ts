import { postToLocal } from '@/platform/localDevice';

import type { Links } from './types';

export const links: Links = {
  readLatestParams: async () => ({}),
  setIdentity: (id) => void postToLocal('links', 'identity', { id }),
};
