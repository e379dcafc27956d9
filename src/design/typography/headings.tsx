import type { TextProps, TextStyle } from 'react-native';

import type { VeskTheme } from '@/design/theme/DefaultTheme';
import { useTheme } from '@/design/theme/ThemeProvider';

import { BaseText } from './BaseText';

type Level = 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'h6';

type HeadingProps = {
  font?: string;
  theme?: VeskTheme;
  /** The level that assistive technology announces, where it differs from the drawn one. */
  as?: Level;
} & TextProps;

type ParagraphProps = {
  variant?: string;
  theme?: VeskTheme;
} & TextProps;

function heading(level: Level, size: TextStyle, petersburgSize?: TextStyle) {
  return function Heading({ font, style, theme, as = level, ...rest }: HeadingProps) {
    const shared = useTheme();
    const { fonts } = theme ?? shared;
    const isPetersburg = font === 'petersburg';
    return (
      <BaseText
        accessibilityRole="header"
        aria-level={Number(as[1])}
        {...rest}
        style={[
          isPetersburg ? fonts.header : fonts.body.regular,
          { margin: 0, fontWeight: 'normal' },
          size,
          isPetersburg && petersburgSize,
          style,
        ]}
      />
    );
  };
}

export const H1 = heading('h1', { fontSize: 84, lineHeight: 80, letterSpacing: -2 }, { lineHeight: 95 });
export const H2 = heading('h2', { fontSize: 48, lineHeight: 60, letterSpacing: -2 });
export const H3 = heading('h3', { fontSize: 36, lineHeight: 52, letterSpacing: -1.6 });
export const H4 = heading('h4', { fontSize: 24, lineHeight: 36, letterSpacing: -0.8 });
export const H5 = heading('h5', { fontSize: 20, lineHeight: 32, letterSpacing: -0.8 });
export const H6 = heading('h6', { fontSize: 11, lineHeight: 20, letterSpacing: 1 });

const paragraphSizes: Record<string, TextStyle> = {
  bodyText2: { fontSize: 15, lineHeight: 26 },
  bodyText3: { fontSize: 13, lineHeight: 14 },
  bodyText4: { fontSize: 10, lineHeight: 11 },
};

export function P({ variant = '', style, theme, ...rest }: ParagraphProps) {
  const shared = useTheme();
  return (
    <BaseText
      {...rest}
      style={[
        (theme ?? shared).fonts.body.regular,
        { margin: 0, fontWeight: 'normal' },
        paragraphSizes[variant] ?? { fontSize: 18, lineHeight: 32 },
        style,
      ]}
    />
  );
}
