import { addEventListener } from '@react-native-community/netinfo';

import type { Network } from './types';

export const network: Network = {
  subscribe: (listener) => addEventListener(({ isConnected, type }) => listener({ isConnected, type })),
};
