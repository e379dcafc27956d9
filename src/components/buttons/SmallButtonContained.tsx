import { StyleSheet, type TouchableOpacityProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { formatButtonTitle } from '@/shared/format/buttonTitle';

import { TouchableButton } from './TouchableButton';

type SmallButtonContainedProps = {
  title?: string;
} & Omit<TouchableOpacityProps, 'children'>;

export function SmallButtonContained({ title, style, ...rest }: SmallButtonContainedProps) {
  const { buttons, fonts } = useTheme();
  const { backgroundColor, labelColor } = buttons.small;
  return (
    <TouchableButton {...rest} style={[{ backgroundColor, height: 36 }, style]}>
      <BodyMediumRegular style={[fonts.body.regular, styles.title, { color: labelColor }]}>
        {formatButtonTitle(title)}
      </BodyMediumRegular>
    </TouchableButton>
  );
}

const styles = StyleSheet.create({
  title: {
    fontSize: 11,
    lineHeight: 36,
    letterSpacing: 1,
    textAlign: 'center',
    textAlignVertical: 'center',
    textTransform: 'uppercase',
  },
});
