import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import type { IconComponent, IconProps } from '@/assets/icons/createIcon';
import { useElements, type ElementsTheme } from '@/design/elements/VeskElementsProvider';
import { BodyLargeMedium, BodyMediumRegular, BodySmallRegular } from '@/design/typography/elements';

import { VeskButtonLoadingSpinner } from './VeskButtonLoadingSpinner';
import {
  getButtonStyle,
  getButtonTextPadding,
  getButtonTextStyle,
  getPressedButtonStyle,
  type VeskButtonColor,
  type VeskButtonSize,
} from './veskButtonStyles';

type ContentProps = {
  title: string;
  size?: VeskButtonSize;
  color?: VeskButtonColor;
  solid?: boolean;
  outline?: boolean;
  disabled?: boolean;
  loading?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  leftIcon?: IconComponent;
  leftIconProps?: IconProps;
  rightIcon?: IconComponent;
  rightIconProps?: IconProps;
};

type VeskButtonProps = ContentProps & {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const titles = {
  large: BodyLargeMedium,
  medium: BodyMediumRegular,
  small: BodySmallRegular,
  xsmall: BodySmallRegular,
};
const spinnerSizes = { large: 24, medium: 24, small: 16, xsmall: 13 };

export function VeskButton({ onPress, style, testID, ...content }: VeskButtonProps) {
  const { theme } = useElements();
  const { color = 'action', solid = true, outline = false, disabled = false, loading = false } = content;
  const pressedStyle = disabled ? undefined : getPressedButtonStyle(color, solid, outline, theme);

  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        getButtonStyle(color, solid, outline, disabled, theme),
        style,
        pressed && pressedStyle,
      ]}
      testID={testID}
    >
      {getButtonContent(content, theme)}
    </Pressable>
  );
}

/** While loading, title and icons keep their room, so that the button keeps its size. */
export function getButtonContent(
  {
    title,
    size = 'large',
    color = 'action',
    solid = true,
    outline = false,
    disabled = false,
    loading = false,
    titleStyle,
    leftIcon: LeftIcon,
    leftIconProps,
    rightIcon: RightIcon,
    rightIconProps,
  }: ContentProps,
  theme: ElementsTheme,
) {
  const ink = getButtonTextStyle(color, solid, outline, disabled, theme);
  const Title = titles[size];
  const spinnerSize = spinnerSizes[size];

  return (
    <View style={styles.row}>
      {loading && (
        <View style={styles.spinner}>
          <VeskButtonLoadingSpinner width={spinnerSize} height={spinnerSize} />
        </View>
      )}
      <View
        style={[
          styles.content,
          size === 'large' && styles.middle,
          getButtonTextPadding(size),
          loading && styles.hidden,
        ]}
      >
        {LeftIcon && <LeftIcon color={ink.color} style={styles.leftIcon} {...leftIconProps} />}
        <Title style={[ink, titleStyle]}>{title}</Title>
        {RightIcon && <RightIcon style={styles.rightIcon} color={ink.color} {...rightIconProps} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 8, alignItems: 'center', justifyContent: 'center', flexDirection: 'row' },
  row: { flexDirection: 'row' },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  content: { flexDirection: 'row', justifyContent: 'center' },
  middle: { alignItems: 'center' },
  hidden: { opacity: 0 },
  leftIcon: { marginRight: 16 },
  rightIcon: { marginLeft: 16 },
});
