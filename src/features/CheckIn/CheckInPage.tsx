import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStatusBarOnFocus } from '@/components/navigation/statusBar';
import { useTheme } from '@/design/theme/ThemeProvider';
import { replayClasses } from '@/services/replay/replayClasses';

/** The dark page that every stage of a check-in is drawn on. */
export function CheckInPage({ testID, children }: { testID: string; children: ReactNode }) {
  const { backgroundColor } = useTheme().screen;
  const { top } = useSafeAreaInsets();
  useStatusBarOnFocus('light-content');

  return (
    <View style={[styles.fill, { backgroundColor }]} testID={testID} fsClass={replayClasses.unmask}>
      <View style={[styles.fill, { marginTop: top }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
