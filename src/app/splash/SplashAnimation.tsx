import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { veskColors } from '@/design/theme/veskColors';

const PETALS = 6;
const BLOOM_MS = 900;

type SplashAnimationProps = { onFinish: () => void; onFailure: (reason: unknown) => void };

/** Petals that open into a blossom, once. */
export function SplashAnimation({ onFinish, onFailure }: SplashAnimationProps) {
  const bloom = useSharedValue(0);
  const end = useEffectEvent((finished?: boolean) => (finished ? onFinish() : onFailure({ reason: 'interrupted' })));

  useEffect(() => {
    const onEnd = (finished?: boolean) => end(finished);
    bloom.set(
      withTiming(1, { duration: BLOOM_MS, easing: Easing.linear }, (finished) => {
        scheduleOnRN(onEnd, finished);
      }),
    );
  }, [bloom]);

  return (
    <View style={styles.canvas}>
      {Array.from({ length: PETALS }, (_, i) => (
        <Petal key={i} index={i} bloom={bloom} />
      ))}
    </View>
  );
}

/** Each petal opens a little after the one before it, turning into its place. */
function Petal({ index, bloom }: { index: number; bloom: SharedValue<number> }) {
  const start = index * 0.08;
  const style = useAnimatedStyle(() => {
    const share = Math.min(Math.max((bloom.get() - start) / 0.6, 0), 1);
    const opened = 1 - (1 - share) ** 3;
    return {
      opacity: opened * 0.75,
      transform: [
        { rotate: `${index * (360 / PETALS) - (1 - opened) * 90}deg` },
        { translateY: -27 * opened },
        { scale: 0.3 + 0.7 * opened },
        // A square with two round corners is a petal that stands on its tip.
        { rotate: '45deg' },
      ],
    };
  });
  return <Animated.View style={[styles.petal, style]} />;
}

const styles = StyleSheet.create({
  canvas: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center' },
  petal: {
    position: 'absolute',
    width: 32,
    height: 32,
    borderTopRightRadius: 32,
    borderBottomLeftRadius: 32,
    backgroundColor: veskColors.skin,
  },
});
