import { useHeaderHeight } from '@react-navigation/elements';
import { KeyboardAvoidingView, StyleSheet, View, type KeyboardAvoidingViewProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { isAndroid } from '@/platform/os';

/** A page that shrinks above the keyboard and draws its background up under the navigation header. */
export function VeskKeyboardAvoidingView({ children, style, ...view }: KeyboardAvoidingViewProps) {
  const headerHeight = useHeaderHeight();
  const { backgroundColor } = useTheme().pages.primary;

  return (
    <View style={[styles.fill, { backgroundColor, marginTop: -headerHeight, paddingTop: headerHeight }]}>
      <KeyboardAvoidingView
        style={[styles.fill, style]}
        behavior="height"
        keyboardVerticalOffset={isAndroid ? 64 - headerHeight : 0}
        {...view}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
