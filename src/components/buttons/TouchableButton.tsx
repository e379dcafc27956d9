import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

/** The frame that the buttons share. */
export function TouchableButton({ style, ...rest }: TouchableOpacityProps) {
  return <TouchableOpacity accessibilityRole="button" activeOpacity={0.6} {...rest} style={[styles.frame, style]} />;
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 48,
    borderRadius: 4,
  },
});
