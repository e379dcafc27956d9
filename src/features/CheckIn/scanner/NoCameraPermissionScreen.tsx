import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { MagnifyingGlassIcon } from '@/assets/icons/featureIcons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { veskColors } from '@/design/theme/veskColors';
import { Typography } from '@/design/typography/presets';
import { leaveForWallet } from '@/features/CheckIn/exits';
import { address } from '@/platform/address';
import { subscribeToAppState } from '@/platform/appState';
import { cameraPermission } from '@/platform/cameraPermission';
import { logError } from '@/services/logging/log';
import { navigateDeprecated } from '@/services/navigation/navigation';
import { useFromHere } from '@/services/navigation/useFromHere';
import { testIDs } from '@/shared/testIDs';

const ids = testIDs.NoCameraPermissionScreen;

const log = (action: string) => (error: unknown) =>
  logError(error, { tags: { component: 'NoCameraPermissionScreen', action } });

export function NoCameraPermissionScreen() {
  const fromHere = useFromHere();

  const returnToScanner = useEffectEvent(() => fromHere(() => navigateDeprecated('QrScannerScreen')));
  useEffect(
    () =>
      subscribeToAppState((state) => {
        if (state !== 'active') return;
        cameraPermission
          .isGranted()
          .then((isGranted) => isGranted && returnToScanner())
          .catch(log('cameraPermission'));
      }),
    [],
  );

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      testID={testIDs.screens.NoCameraPermissionScreen}
    >
      <MagnifyingGlassIcon />
      <Typography preset="headline-M-graphik" role="heading" style={styles.text}>
        This feature requires camera permissions.
      </Typography>
      <Typography preset="body-L-regular" style={[styles.text, styles.explanation]}>
        Vesk Vantro uses your phones camera to scan a QR code at your providers office. You won’t be able to scan until
        you grant Vesk these permissions.
      </Typography>
      <ContainedButton
        title="Grant Permission"
        testID={ids.grantCameraPermissionButton}
        onPress={() => address.openSettings().catch(log('openSettings'))}
      />
      <ContainedButton
        title="Return to Wallet"
        type="outline"
        testID={ids.returnToWalletButton}
        onPress={leaveForWallet}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: veskColors.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16, paddingBottom: 48 },
  text: { textAlign: 'center' },
  explanation: { marginBottom: 16 },
});
