import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

type Size = {
  width: number;
  height: number;
};

/** The laid-out size of the view that gets `onLayout`. */
export function useSize(initialSize: Size = { width: 0, height: 0 }) {
  const [size, setSize] = useState(initialSize);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height });
  return { size, onLayout };
}
