import { StyleSheet, View } from 'react-native';

import { doNothing, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { AuthProgress, BiometricsStatus } from '@/features/Auth/AuthProgress';
import { PasswordVerification } from '@/features/Auth/loginPreferences/PasswordVerification';
import { BiometricAccessType } from '@/services/auth/biometricLogin';

import { Centred } from '../decorators';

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

export const PasswordVerificationProgress: Story = () => (
  <Centred>
    <PasswordVerification
      password=""
      loading={false}
      onPasswordBlur={doNothing}
      onPasswordChange={doNothing}
      onPasswordSubmit={doNothing}
    />
  </Centred>
);

const styles = StyleSheet.create({ centred: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
