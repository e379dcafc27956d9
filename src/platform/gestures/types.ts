import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

export type Gestures = {
  /** The view around the whole app, within which gestures are recognised. */
  GestureRoot: ComponentType<ViewProps>;
};
