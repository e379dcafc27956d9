import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { veskColors } from '@/design/theme/veskColors';
import { VeskLogo } from '@/features/PaymentPlans/assets/marks';
import { useNativeDriver } from '@/platform/animation';

const SIZE = 240;
const RING = { cx: 50, cy: 50, r: 45, fill: 'none', strokeWidth: 0.5 };

export function VeskSpinnerLoadingView() {
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 4000, easing: Easing.linear, useNativeDriver }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="Loading" style={styles.spinner}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
        <Svg width={SIZE} height={SIZE} viewBox="0 0 100 100">
          <Circle {...RING} stroke={veskColors.lightGrayWhite} />
          <Circle {...RING} stroke={veskColors.nude5} strokeDasharray="90, 284" />
        </Svg>
      </Animated.View>
      <View style={styles.disc}>
        <VeskLogo width={48} height={24} />
      </View>
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  spinner: { ...centred, alignSelf: 'center', width: SIZE, height: SIZE, marginTop: 224 },
  disc: { ...centred, width: 122, height: 122, borderRadius: 61, backgroundColor: veskColors.black },
});
