import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** For a view whose content changes: it never shrinks again, so that the page below doesn't jump. */
export function useGreatestHeight() {
  const [minHeight, setMinHeight] = useState(0);
  return { minHeight, onLayout: ({ nativeEvent }: LayoutChangeEvent) => setMinHeight(nativeEvent.layout.height) };
}
