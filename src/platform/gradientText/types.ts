import type { ComponentType, ReactElement } from 'react';

/** Shows a gradient, left to right, through the letters of its child. */
export type GradientTextComponent = ComponentType<{
  colors: readonly [string, string, ...string[]];
  children: ReactElement;
  testID?: string;
}>;
