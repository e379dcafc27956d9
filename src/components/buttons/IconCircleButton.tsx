import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import type { IconComponent, IconProps } from '@/assets/icons/createIcon';
import { useTheme } from '@/design/theme/ThemeProvider';

export type IconCircleButtonProps = Omit<PressableProps, 'style' | 'children'> & {
  icon: IconComponent;
  iconProps?: IconProps;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

export function IconCircleButton({
  icon: Icon,
  iconProps,
  backgroundColor,
  style,
  ...pressable
}: IconCircleButtonProps) {
  const { iconCircle } = useTheme().buttons;

  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      style={[styles.circle, { backgroundColor: backgroundColor || iconCircle.backgroundColor }, style]}
    >
      <Icon color={iconCircle.labelColor} {...iconProps} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    padding: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
