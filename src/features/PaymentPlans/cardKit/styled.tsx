import type { ComponentProps } from 'react';
import { View, type TextStyle, type ViewProps, type ViewStyle } from 'react-native';

import { Typography, type TypographyPreset } from '@/design/typography/presets';

export type KitTextProps = Partial<ComponentProps<typeof Typography>>;

export const box = (look: ViewStyle) =>
  function KitBox({ style, ...view }: ViewProps) {
    return <View {...view} style={[look, style]} />;
  };

export const text = (preset: TypographyPreset, look?: TextStyle) =>
  function KitText({ style, ...typography }: KitTextProps) {
    return <Typography preset={preset} {...typography} style={[look, style]} />;
  };
