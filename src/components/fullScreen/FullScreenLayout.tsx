import { ActivityIndicator, StyleSheet, type ViewProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { BroadcastIcon } from '@/assets/icons/icons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';

export function FullScreenLayout({ style, ...view }: ViewProps) {
  const { backgroundColor } = useTheme().pages.primary;
  return <SafeAreaView {...view} style={[styles.page, { backgroundColor }, style]} />;
}

export function FullScreenLayoutCentered({ style, ...view }: ViewProps) {
  return <FullScreenLayout {...view} style={[styles.centred, style]} />;
}

export function FullScreenLoader({ testID }: { testID?: string }) {
  return (
    <FullScreenLayoutCentered testID={testID}>
      <ActivityIndicator size="large" color={useTheme().colors.primary} />
    </FullScreenLayoutCentered>
  );
}

type FullScreenErrorProps = {
  testID?: string;
  errorMessage?: string;
  onTryAgain?: () => void;
};

export function FullScreenError({ testID, errorMessage, onTryAgain }: FullScreenErrorProps) {
  return (
    <FullScreenLayoutCentered testID={testID || 'full-screen-error'}>
      <BroadcastIcon />
      <Typography preset="body-XL-regular" style={styles.message}>
        {errorMessage || 'We encountered an error trying to load this page. Please try again later.'}
      </Typography>
      {onTryAgain && <ContainedButton title="Try Again" onPress={onTryAgain} style={styles.tryAgain} />}
    </FullScreenLayoutCentered>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginHorizontal: 20 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  message: { marginTop: 16, textAlign: 'center' },
  tryAgain: { marginTop: 24 },
});
