import { StyleSheet, type StyleProp, type TextStyle, type TouchableOpacityProps } from 'react-native';

import type { ThemeVariant } from '@/design/theme/DefaultTheme';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { formatButtonTitle } from '@/shared/format/buttonTitle';

import { TouchableButton } from './TouchableButton';

type TransparentButtonProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  variant?: ThemeVariant;
} & Omit<TouchableOpacityProps, 'children'>;

export function TransparentButton({ title, titleStyle, variant = 'primary', ...rest }: TransparentButtonProps) {
  const { labelColor } = useTheme().buttons.transparent[variant];
  return (
    <TouchableButton {...rest}>
      <BodyMediumRegular style={[styles.title, { color: labelColor }, titleStyle]}>
        {formatButtonTitle(title)}
      </BodyMediumRegular>
    </TouchableButton>
  );
}

const styles = StyleSheet.create({
  title: {
    fontFamily: 'graphik',
    fontStyle: 'normal',
    fontSize: 12,
    letterSpacing: 0.7,
    textAlign: 'center',
    textAlignVertical: 'center',
    paddingBottom: 5,
    textTransform: 'uppercase',
  },
});
