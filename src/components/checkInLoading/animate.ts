import { Animated } from 'react-native';

import { useNativeDriver } from '@/platform/animation';

export const animate = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, useNativeDriver });
