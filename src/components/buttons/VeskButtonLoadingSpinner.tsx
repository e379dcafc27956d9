import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

import { ProgressStatusIcon } from '@/assets/icons/featureIcons';

type VeskButtonLoadingSpinnerProps = {
  color?: string;
  backgroundColor?: string;
  width?: number;
  height?: number;
  testID?: string;
};

const oneTurn = { duration: 1000, easing: Easing.linear };

export function VeskButtonLoadingSpinner({ testID, ...ring }: VeskButtonLoadingSpinnerProps) {
  const degrees = useSharedValue(0);
  const rotation = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));

  useEffect(() => {
    degrees.set(withRepeat(withTiming(360, oneTurn), -1, false));
  }, [degrees]);

  return (
    <Animated.View style={[styles.centred, rotation]} testID={testID}>
      <ProgressStatusIcon {...ring} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
