import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';

type TrayHeaderContainerProps = ViewProps & {
  /** Shows the grabber, which tells that the tray can be dragged. */
  gestureInteractionEnabled?: boolean;
  headerWrapperStyle?: StyleProp<ViewStyle>;
};

export function TrayHeaderContainer({
  gestureInteractionEnabled,
  headerWrapperStyle,
  style,
  children,
  ...view
}: TrayHeaderContainerProps) {
  const { tray } = useTheme();

  return (
    <View {...view} style={[styles.container, { backgroundColor: tray.backgroundColor }, style]}>
      {gestureInteractionEnabled && (
        <View style={styles.grabberRow}>
          <View style={[styles.grabber, { backgroundColor: tray.gestureIndicatorColor }]} />
        </View>
      )}
      <View style={[styles.content, headerWrapperStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { borderTopLeftRadius: 32, borderTopRightRadius: 32 },
  grabberRow: { alignItems: 'center', paddingTop: 8 },
  grabber: { width: 40, height: 4, borderRadius: 6 },
  content: { marginVertical: 16, marginHorizontal: 32 },
});
