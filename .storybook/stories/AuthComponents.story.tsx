import { StyleSheet, View } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { AuthProgress, BiometricsStatus } from '@/features/Auth/AuthProgress';
import { BiometricAccessType } from '@/services/auth/biometricLogin';

export default { title: 'Auth Components' } satisfies StoryKind;

const progressOf = (biometricType: BiometricAccessType): Story => ({
  render: () => (
    <View style={styles.centred}>
      <AuthProgress biometricType={biometricType} status={BiometricsStatus.PENDING} />
    </View>
  ),
});

export const FaceIDProgress = progressOf(BiometricAccessType.FaceID);
export const FingerprintProgress = progressOf(BiometricAccessType.AndroidFingerprint);
export const TouchIDProgress = progressOf(BiometricAccessType.TouchID);

const styles = StyleSheet.create({ centred: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
