import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';

import { FullScreenLayoutCentered } from '@/components/fullScreen/FullScreenLayout';
import { veskColors } from '@/design/theme/veskColors';
import { BaseText } from '@/design/typography/BaseText';

/** Leaves a margin around each story of a file. It shrinks, so that a long story can scroll within it. */
export const PaddingDecorator = (padding: number) =>
  function Padded(Story: ComponentType) {
    return (
      <View style={{ padding, flexShrink: 1 }}>
        <Story />
      </View>
    );
  };

export const FullScreenDecorator = (Story: ComponentType) => (
  <FullScreenLayoutCentered>
    <Story />
  </FullScreenLayoutCentered>
);

/** Fills the screen and holds its child in the middle. */
export const Centred = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1, justifyContent: 'center' }}>{children}</View>
);

/** One of several variants that a story shows, under its caption. */
export function LabelledItem({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={{ paddingBottom: 16 }}>
      <BaseText
        style={{
          color: veskColors.gray1,
          fontFamily: 'graphik',
          paddingBottom: 12,
          paddingHorizontal: 16,
        }}
      >
        {label}
      </BaseText>
      {children}
    </View>
  );
}
