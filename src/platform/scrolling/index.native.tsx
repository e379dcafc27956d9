import { ScrollView as NativeScrollView, type ViewStyle } from 'react-native';

import type { ScrollViewComponent } from './types';

export const ScrollView: ScrollViewComponent = NativeScrollView;

/** A phone's list keeps its offset by itself. */
export const keepsOffset: ViewStyle = {};
