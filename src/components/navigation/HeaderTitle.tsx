import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import type { DefaultTheme } from '@/design/theme/DefaultTheme';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium } from '@/design/typography/elements';
import { isAndroid } from '@/platform/os';

export type HeaderVariant = keyof typeof DefaultTheme.header;

type HeaderTitleProps = {
  children?: ReactNode;
  variant?: HeaderVariant;
  style?: StyleProp<TextStyle>;
  isTray?: boolean;
};

export function HeaderTitle({ children, variant = 'primary', style, isTray = false }: HeaderTitleProps) {
  const colors = useTheme().header[variant];
  const standsLeft = isAndroid && !isTray;

  return (
    <BodyLargeMedium
      style={[
        {
          marginTop: isAndroid ? 0 : 3,
          marginLeft: standsLeft ? 5 : 0,
          textAlign: standsLeft ? 'left' : 'center',
          backgroundColor: colors.backgroundColor,
          color: colors.titleColor,
        },
        style,
      ]}
    >
      {children}
    </BodyLargeMedium>
  );
}
