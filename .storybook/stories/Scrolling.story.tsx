import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { VeskButton } from '@/components/buttons/VeskButton';
import { SnapCarousel, type SnapCarouselHandle, type SnapCarouselProps } from '@/components/carousel/SnapCarousel';
import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { BodyLargeRegular } from '@/design/typography/elements';
import { ScrollView } from '@/platform/scrolling';

export default { title: 'Scrolling' } satisfies StoryKind;

const TINTS = ['#f3d9d0', '#dfe6dc', '#dcdff0', '#f1e6cf'];

const numbers = (length: number) => Array.from({ length }, (_, index) => index + 1);

function CarouselSample(props: Omit<SnapCarouselProps<number>, 'renderItem' | 'itemWidth'>) {
  const carousel = useRef<SnapCarouselHandle>(null);
  const [status, setStatus] = useState('Resting on 1');
  return (
    <View style={styles.sample}>
      <SnapCarousel
        {...props}
        ref={carousel}
        testID="sample-carousel"
        itemWidth={280}
        gap={16}
        inset={16}
        onSnapToItem={(index) => setStatus(`Resting on ${index + 1}`)}
        renderItem={({ item, index }) => (
          <Pressable
            accessibilityRole="button"
            onPress={() => setStatus(`Pressed ${item}`)}
            style={[styles.slide, { backgroundColor: TINTS[index % TINTS.length] }]}
          >
            <BodyLargeRegular>Slide {item}</BodyLargeRegular>
          </Pressable>
        )}
      />
      <View style={styles.controls}>
        <VeskButton title="Back" onPress={() => carousel.current?.scrollBy(-1)} />
        <BodyLargeRegular>{status}</BodyLargeRegular>
        <VeskButton title="Next" onPress={() => carousel.current?.scrollBy(1)} />
      </View>
    </View>
  );
}

function ScrollEndsSample() {
  const [ends, setEnds] = useState<string[]>([]);
  const note = (what: string, y: number) => setEnds((earlier) => [...earlier.slice(-1), `${what} ended at ${y}`]);
  return (
    <View style={styles.sample}>
      <ScrollView
        testID="sample-scroll-view"
        style={styles.page}
        onScrollEndDrag={({ nativeEvent }) => note('Drag', nativeEvent.contentOffset.y)}
        onMomentumScrollEnd={({ nativeEvent }) => note('Momentum', nativeEvent.contentOffset.y)}
      >
        {TINTS.map((backgroundColor) => (
          <View key={backgroundColor} style={[styles.slide, { backgroundColor }]} />
        ))}
      </ScrollView>
      <BodyLargeRegular>{ends.join(', ')}</BodyLargeRegular>
    </View>
  );
}

export const LongCarousel: Story = { render: () => <CarouselSample data={numbers(200)} inactiveOpacity={0.5} /> };
export const LoopingCarousel: Story = { render: () => <CarouselSample data={numbers(4)} loop duration={1000} /> };
export const ScrollEnds: Story = { render: () => <ScrollEndsSample /> };

const styles = StyleSheet.create({
  sample: { paddingVertical: 24, gap: 24 },
  slide: { height: 200, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  page: { height: 300, flexGrow: 0 },
});
