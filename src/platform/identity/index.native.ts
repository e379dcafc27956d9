import { createConfig } from '@okta/okta-react-native';

import type { Identity } from './types';

export const identity: Identity = { createConfig };
