import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { doNothing, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { BiometricsSetup } from '@/features/Auth/BiometricsSetup';
import { ChooseLoginOptions } from '@/features/Auth/ChooseLoginOptions';
import { BiometricsSettings } from '@/features/Auth/loginPreferences/BiometricsSettings';
import { BiometricsPasswordConfirmation } from '@/features/Auth/loginPreferences/PasswordVerification';
import { BiometricAccessType } from '@/services/auth/biometricLogin';

export default { title: 'Auth Screens' } satisfies StoryKind;

const onScreen = (screen: ReactNode): Story => ({ render: () => <View style={styles.screen}>{screen}</View> });

export const BiometricsPasswordConfirmationScreen = onScreen(
  <BiometricsPasswordConfirmation
    onPasswordChange={doNothing}
    onSubmit={doNothing}
    passwordError={false}
    loading={false}
  />,
);
export const BiometricsSettingsScreen = onScreen(<BiometricsSettings enabled onSettingValueChanged={doNothing} />);

const setupOf = (biometricsType: BiometricAccessType) =>
  onScreen(
    <BiometricsSetup
      biometricsType={biometricsType}
      onContinuePress={doNothing}
      onDiscardPress={doNothing}
      onSkipPress={doNothing}
    />,
  );

export const BiometricsSetupFaceIDScreen = setupOf(BiometricAccessType.FaceID);
export const BiometricsSetupFingerprintScreen = setupOf(BiometricAccessType.AndroidFingerprint);
export const BiometricsSetupTouchIDScreen = setupOf(BiometricAccessType.TouchID);

const emptyForm: ComponentProps<typeof ChooseLoginOptions> = {
  isPhoneNumberFromRoute: false,
  phoneNumber: '',
  password: '',
  welcomeSubText: '',
  onPasswordBlur: doNothing,
  onPasswordSubmit: doNothing,
  onPasswordChange: doNothing,
  onPhoneNumberBlur: doNothing,
  onPhoneNumberChange: doNothing,
  onPhoneNumberSubmit: doNothing,
  onBiometricsLogin: doNothing,
};

export const ChooseAuthenticatorScreen = onScreen(<ChooseLoginOptions {...emptyForm} />);
export const ChooseAuthenticatorWithBiometricsScreen = onScreen(
  <ChooseLoginOptions {...emptyForm} biometricsType={BiometricAccessType.FaceID} />,
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
