import type { TextProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium } from '@/design/typography/elements';

export function LargeProfileTitle(props: TextProps) {
  return <BodyLargeMedium {...props} style={{ marginBottom: 17, color: useTheme().colors.headerDark }} />;
}

export function ProfileSubtitle(props: TextProps) {
  return <BodyLargeMedium {...props} style={{ color: useTheme().colors.bodyGray }} />;
}
