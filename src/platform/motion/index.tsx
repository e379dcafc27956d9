// A browser makes these movements by itself, so Home need not fetch the animation library, half a megabyte.
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

import type { CollapsibleProps, SweepProps, TurningProps } from './types';

export function Sweep({ width, seconds, fill }: SweepProps) {
  return (
    <rect x={-width} y="-100%" width={width} height="300%" fill={fill}>
      <animate attributeName="x" from={-width} to={width} dur={`${seconds}s`} repeatCount="indefinite" />
    </rect>
  );
}

export function Turning({ testID, children }: TurningProps) {
  return (
    <View style={styles.turning} testID={testID}>
      {children}
    </View>
  );
}

export function Collapsible({ isOpen, duration = 100, children }: CollapsibleProps) {
  const [restsOpen, setRestsOpen] = useState(isOpen);
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const [contentHeight] = useState(() => new Animated.Value(0));
  const [share] = useState(() => new Animated.Value(isOpen ? 1 : 0));

  if (isOpen && !isDrawn) setIsDrawn(true);
  if (!isOpen && restsOpen) setRestsOpen(false);
  const isMoving = isDrawn && !restsOpen;

  useEffect(() => {
    if (!isMoving) return;
    const movement = Animated.timing(share, { toValue: isOpen ? 1 : 0, duration, useNativeDriver: false });
    movement.start(({ finished }) => {
      if (!finished) return;
      setRestsOpen(isOpen);
      setIsDrawn(isOpen);
    });
    return () => movement.stop();
  }, [isMoving, isOpen, duration, share]);

  if (!isDrawn) return null;
  return (
    <Animated.View style={[styles.clipped, { height: isMoving ? Animated.multiply(contentHeight, share) : 'auto' }]}>
      <View onLayout={(event) => contentHeight.setValue(event.nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // React Native's types don't know the key frames of react-native-web.
  turning: {
    alignItems: 'center',
    justifyContent: 'center',
    animationKeyframes: [{ to: { transform: 'rotate(360deg)' } }],
    animationDuration: '1s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
  clipped: { overflow: 'hidden' },
});
