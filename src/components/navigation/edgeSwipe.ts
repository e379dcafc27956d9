import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** For every native stack: from iOS 26 on a swipe anywhere would lead back, also one that drags a slider. */
export const edgeSwipe = { fullScreenGestureEnabled: false } satisfies NativeStackNavigationOptions;
