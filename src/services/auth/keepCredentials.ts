import { logError } from '@/services/logging/log';

import type { Credentials } from './AuthContext';
import { biometricsService } from './biometricLogin';
import { secureStorage } from './credentials';

/**
 * Only biometric login needs them, so a full or locked store costs nothing else. It belongs to the member who turned it
 * on, not to the next one on this phone.
 */
export async function keepCredentials(
  { username, password }: Credentials,
  { turnsOff }: { turnsOff: 'never' | 'forAnotherMember' | 'always' },
) {
  try {
    const owner = turnsOff === 'forAnotherMember' ? await secureStorage.getUserUsername() : undefined;
    const isOfAnother = Boolean(owner) && owner !== username;
    if (turnsOff === 'always' || isOfAnother) await biometricsService.markBiometricAccessAsDisabled();
    await Promise.all([secureStorage.setUserUsername(username), secureStorage.setUserPassword(password)]);
  } catch (error) {
    logError(error, { tags: { component: 'AuthProvider', action: 'keepCredentials' } });
    // One member's number beside another's password, or an old password, would only be refused.
    await secureStorage.clearUserCredentials().catch(() => {});
  }
}
