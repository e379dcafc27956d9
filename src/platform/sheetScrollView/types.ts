import type { ComponentType } from 'react';
import type { ScrollViewProps } from 'react-native';

/** Scrolls inside a sheet, whose own drag would keep every touch from React Native's on Android. It throws outside a sheet. */
export type SheetScrollViewComponent = ComponentType<ScrollViewProps>;
