import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, type LayoutRectangle } from 'react-native';
import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

import { veskColors } from '@/design/theme/veskColors';
import { useNativeDriver } from '@/platform/animation';

const TURN_MS = 4000;

export function ProgressCircle({ width = 20, height = 20, ...rest }: SvgProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 20 20" fill="none" {...rest}>
      <Circle cx={10} cy={10} r={8.5} stroke={veskColors.brandSubtle} strokeWidth={1.5} />
      <Path d="M10 1.5 A8.5 8.5 0 0 1 17.5 14" stroke={veskColors.nude5} strokeWidth={1.5} />
    </Svg>
  );
}

type CheckInLoadingSpinnerProps = {
  onLayout?: (layout: LayoutRectangle) => void;
  testID?: string;
};

export function CheckInLoadingSpinner({ onLayout, testID }: CheckInLoadingSpinnerProps) {
  const [degrees] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(degrees, { toValue: 360, duration: TURN_MS, easing: Easing.linear, useNativeDriver }),
    );
    turning.start();
    return () => turning.stop();
  }, [degrees]);

  const rotate = degrees.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View
      testID={testID}
      role="progressbar"
      aria-label="Loading"
      style={[styles.box, { transform: [{ rotate }] }]}
      onLayout={({ nativeEvent }) => onLayout?.(nativeEvent.layout)}
    >
      <ProgressCircle width={114} height={114} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ box: { width: 124, height: 124, alignItems: 'center', justifyContent: 'center' } });
