import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Rect } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import type { CollapsibleProps, SweepProps, TurningProps } from './types';

const AnimatedRect = Animated.createAnimatedComponent(Rect);

export function Sweep({ width, seconds, fill }: SweepProps) {
  const progress = useSharedValue(-1);
  const position = useAnimatedProps(() => ({ x: progress.get() * width }));

  useEffect(() => {
    progress.set(withRepeat(withTiming(1, { duration: seconds * 1000, easing: Easing.linear }), -1, false));
  }, [progress, seconds]);

  return <AnimatedRect animatedProps={position} y="-100%" width={width} height="300%" fill={fill} />;
}

export function Turning({ testID, children }: TurningProps) {
  const degrees = useSharedValue(0);
  const rotation = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));

  useEffect(() => {
    degrees.set(withRepeat(withTiming(360, { duration: 1000, easing: Easing.linear }), -1, false));
  }, [degrees]);

  return (
    <Animated.View style={[styles.centred, rotation]} testID={testID}>
      {children}
    </Animated.View>
  );
}

export function Collapsible({ isOpen, duration = 100, children }: CollapsibleProps) {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const contentHeight = useSharedValue(0);
  const share = useSharedValue(isOpen ? 1 : 0);
  const style = useAnimatedStyle(() => {
    const part = share.get();
    return { height: part === 1 ? 'auto' : contentHeight.get() * part };
  });

  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    share.set(
      withTiming(isOpen ? 1 : 0, { duration }, (hasFinished) => {
        if (hasFinished && !isOpen) scheduleOnRN(setIsDrawn, false);
      }),
    );
  }, [isOpen, duration, share]);

  if (!isDrawn) return null;
  return (
    <Animated.View style={[styles.clipped, style]}>
      <View onLayout={(event) => contentHeight.set(event.nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  clipped: { overflow: 'hidden' },
});
