import { StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { FullScreenLayout } from '@/components/fullScreen/FullScreenLayout';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, HeadlineMediumMedium } from '@/design/typography/elements';
import { isAndroid } from '@/platform/os';
import { BiometricAccessType } from '@/services/auth/biometricLogin';
import { testIDs } from '@/shared/testIDs';

import { biometricLooks } from './biometricLooks';

type BiometricsSetupProps = {
  biometricsType?: BiometricAccessType;
  onSkipPress: () => void;
  onContinuePress: () => void;
  onDiscardPress: () => void;
};

export function BiometricsSetup({
  biometricsType = BiometricAccessType.FaceID,
  onSkipPress,
  onContinuePress,
  onDiscardPress,
}: BiometricsSetupProps) {
  const { Text } = useElements().theme.Color;
  const { Illustration, setupTitle, setupDescription } = biometricLooks[biometricsType];

  return (
    <FullScreenLayout testID={testIDs.screens.biometricsSetupScreen}>
      <View style={styles.offer}>
        <Illustration />
        <HeadlineMediumMedium accessibilityRole="header" style={styles.title}>
          {setupTitle}
        </HeadlineMediumMedium>
        <BodyMediumRegular style={styles.description}>{setupDescription}</BodyMediumRegular>
      </View>
      <View style={styles.buttons}>
        <ContainedButton
          title="Not Now"
          type="outline"
          style={styles.button}
          titleStyle={{ color: Text.Neutral.Default }}
          testID={testIDs.buttons.biomtetricsSetupCancel}
          onPress={onSkipPress}
        />
        <ContainedButton
          title="Continue"
          style={styles.button}
          testID={testIDs.buttons.biomtetricsSetupContinue}
          onPress={onContinuePress}
        />
      </View>
      <BodyMediumRegular
        accessibilityRole="button"
        style={[styles.discard, { color: Text.Neutral.Interactive.Enable }]}
        testID={testIDs.buttons.biometricsSetupDiscard}
        onPress={onDiscardPress}
      >
        {"Don't ask me again"}
      </BodyMediumRegular>
    </FullScreenLayout>
  );
}

const styles = StyleSheet.create({
  offer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 40, textAlign: 'center' },
  description: { marginTop: 16, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1, height: 56, borderRadius: 8 },
  discard: { marginTop: 24, marginBottom: isAndroid ? 69 : 59, textAlign: 'center' },
});
