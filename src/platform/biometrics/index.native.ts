import {
  authenticateAsync,
  AuthenticationType,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

import type { BiometricKind, Biometrics } from './types';

const KINDS: [AuthenticationType, BiometricKind][] = [
  [AuthenticationType.FINGERPRINT, 'fingerprint'],
  [AuthenticationType.FACIAL_RECOGNITION, 'face'],
];

export const biometrics: Biometrics = {
  hasHardware: hasHardwareAsync,
  isEnrolled: isEnrolledAsync,
  async getSupportedKinds() {
    const types = await supportedAuthenticationTypesAsync();
    return KINDS.filter(([type]) => types.includes(type)).map(([, kind]) => kind);
  },
  authenticate: () => authenticateAsync(),
};
