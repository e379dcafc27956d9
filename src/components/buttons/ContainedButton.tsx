import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type FlexStyle,
  type StyleProp,
  type TextStyle,
  type TouchableOpacityProps,
} from 'react-native';

import type { ThemeVariant } from '@/design/theme/DefaultTheme';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { formatButtonTitle } from '@/shared/format/buttonTitle';

import { TouchableButton } from './TouchableButton';

export type ContainedButtonProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  type?: 'contained' | 'outline';
  variant?: ThemeVariant;
  /** Shows a spinner. The button still takes presses: pass `disabled` too where a second press would do harm. */
  loading?: boolean;
  loadingTestID?: string;
  icon?: ReactNode;
  iconPosition?: 'left' | 'right';
  iconAlignment?: FlexStyle['alignItems'];
  contentAlignment?: FlexStyle['justifyContent'];
  renderTitle?: (labelColor: string) => ReactNode;
  skipTitleCasing?: boolean;
} & Omit<TouchableOpacityProps, 'children'>;

export function ContainedButton({
  title,
  titleStyle,
  type = 'contained',
  variant = 'primary',
  disabled,
  loading,
  loadingTestID,
  icon,
  iconPosition = 'left',
  iconAlignment,
  contentAlignment = 'center',
  renderTitle,
  skipTitleCasing,
  style,
  ...rest
}: ContainedButtonProps) {
  const { contained, outline } = useTheme().buttons;
  const label = (type === 'outline' ? outline : contained)[variant];
  const labelColor = disabled ? label.labelDisabledColor : label.labelColor;
  const shownTitle = skipTitleCasing ? title : formatButtonTitle(title);

  const frame =
    type === 'outline'
      ? {
          borderWidth: 1,
          borderColor: outline[variant][disabled ? 'disabledBorderColor' : 'borderColor'],
        }
      : {
          backgroundColor: contained[variant][disabled ? 'backgroundDisabledColor' : 'backgroundColor'],
        };

  if (loading) {
    return (
      <TouchableButton accessibilityLabel={shownTitle} aria-busy {...rest} disabled={disabled} style={[frame, style]}>
        <View testID={loadingTestID} style={styles.content}>
          <ActivityIndicator color={label.labelColor} />
        </View>
      </TouchableButton>
    );
  }

  const isIconRight = iconPosition === 'right';
  return (
    <TouchableButton {...rest} disabled={disabled} style={[frame, style]}>
      <View
        style={[
          styles.content,
          {
            flexDirection: isIconRight ? 'row-reverse' : 'row',
            justifyContent: contentAlignment,
            alignItems: iconAlignment ?? 'center',
          },
        ]}
      >
        {icon && <View style={isIconRight ? styles.iconRight : styles.iconLeft}>{icon}</View>}
        {renderTitle ? (
          renderTitle(labelColor)
        ) : (
          <BodyMediumRegular style={[styles.title, { color: labelColor }, titleStyle]}>{shownTitle}</BodyMediumRegular>
        )}
      </View>
    </TouchableButton>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  iconLeft: { paddingRight: 8 },
  iconRight: { paddingLeft: 8 },
  title: { lineHeight: 24, letterSpacing: 0 },
});
