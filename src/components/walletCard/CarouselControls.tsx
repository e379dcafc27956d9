import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { LeftArrowIcon } from '@/assets/icons/featureIcons';
import { designTokens } from '@/design/tokens/designTokens';
import { testIDs } from '@/shared/testIDs';

import { CARD_GAP } from './carouselOffsets';
import { CARD_SHADOW_PADDING_BOTTOM } from './geometry';

interface Position {
  offsets: number[];
  scrollX: Animated.Value;
  selectedIndex: number;
}

const { color } = designTokens;
const ids = testIDs.wallet;

/** As many as the narrowest phone has room for. */
const MAX_DOTS = 25;
const FADE_DISTANCE = 2 * CARD_GAP;

const along = (scrollX: Animated.Value, inputRange: number[], outputRange: number[]) =>
  scrollX.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

export function CarouselScrollProgress({
  offsets,
  offsetStep,
  scrollX,
  selectedIndex,
}: Position & { offsetStep: number }) {
  const first = Math.max(0, Math.min(selectedIndex - Math.floor(MAX_DOTS / 2), offsets.length - MAX_DOTS));
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Card ${selectedIndex + 1} of ${offsets.length}`}
      style={styles.dots}
      testID={ids.walletCardScrollProgress}
    >
      {offsets.slice(first, first + MAX_DOTS).map((offset, place) => (
        <Animated.View
          key={`paging-carousel-dot-${first + place}`}
          testID={ids.walletCardScrollProgressDot}
          style={[
            styles.dot,
            first + place === selectedIndex && styles.selectedDot,
            { width: along(scrollX, [offset - offsetStep, offset, offset + offsetStep], [6, 20, 6]) },
          ]}
        />
      ))}
    </View>
  );
}

/** Lies over the cards. Each button fades out towards its end of the list. */
export function CarouselScrollButtons({
  offsets,
  scrollX,
  selectedIndex,
  onPress,
}: Position & { onPress: (count: 1 | -1) => void }) {
  const [second, secondLast, last] = [offsets[1] ?? 0, offsets.at(-2) ?? 0, offsets.at(-1) ?? 0];
  const left = {
    left: along(scrollX, [secondLast, last], [6, 16]),
    opacity: along(scrollX, [second - FADE_DISTANCE, second], [0, 1]),
  };
  const right = {
    right: along(scrollX, [0, second], [16, 6]),
    opacity: along(scrollX, [secondLast, secondLast + FADE_DISTANCE], [1, 0]),
  };

  return (
    <View style={styles.buttons}>
      <Animated.View style={[styles.buttonBox, left]} testID={ids.walletCardScrollLeftButton}>
        <CarouselScrollButton label="Previous card" disabled={selectedIndex === 0} onPress={() => onPress(-1)} />
      </Animated.View>
      <Animated.View style={[styles.buttonBox, right]} testID={ids.walletCardScrollRightButton}>
        <CarouselScrollButton
          label="Next card"
          pointsRight
          disabled={selectedIndex === offsets.length - 1}
          onPress={() => onPress(1)}
        />
      </Animated.View>
    </View>
  );
}

function CarouselScrollButton(props: { label: string; pointsRight?: boolean; disabled: boolean; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={props.label}
      disabled={props.disabled}
      onPress={props.onPress}
      hitSlop={6}
      style={styles.button}
      testID={ids.walletCardScrollButton}
    >
      <View style={props.pointsRight && styles.turned}>
        <LeftArrowIcon width={20} height={20} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row' },
  dot: { height: 6, marginHorizontal: 2, borderRadius: 30, backgroundColor: color.paletteNeutral85 },
  selectedDot: { backgroundColor: color.paletteNeutral80 },
  buttons: {
    ...StyleSheet.absoluteFill,
    bottom: CARD_SHADOW_PADDING_BOTTOM,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  buttonBox: { position: 'absolute' },
  button: {
    width: 32,
    height: 32,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.colorSectionBgNeutralLight,
    boxShadow: '0 4px 2.22px rgba(0, 0, 0, 0.22)',
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
