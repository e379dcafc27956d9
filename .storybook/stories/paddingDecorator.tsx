import type { ComponentType } from 'react';
import { View } from 'react-native';

export const paddingDecorator = (padding: number) =>
  function PaddingDecorator(Story: ComponentType) {
    return (
      <View style={{ padding }}>
        <Story />
      </View>
    );
  };
