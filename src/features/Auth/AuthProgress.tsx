import { StyleSheet, View } from 'react-native';

import type { BiometricAccessType } from '@/services/auth/biometricLogin';

import { biometricLooks } from './biometricLooks';

export enum BiometricsStatus {
  PENDING = 'PENDING',
  SUCCESS = 'SUCCESS',
}

type AuthProgressProps = { biometricType: BiometricAccessType; status: BiometricsStatus };

export function AuthProgress({ biometricType, status }: AuthProgressProps) {
  const { Illustration } = biometricLooks[biometricType];
  return (
    <View style={styles.badge}>
      <Illustration color={status === BiometricsStatus.SUCCESS ? '#006714' : '#F7F6F5'} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 282,
    height: 282,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
});
