import type { ComponentType, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type ScrollViewHandle = ScrollView;

/** React Native's scroll view, whose drag and momentum events, `snapToOffsets` and `contentOffset` work everywhere. */
export type ScrollViewComponent = ComponentType<ScrollViewProps & { ref?: Ref<ScrollViewHandle> }>;
