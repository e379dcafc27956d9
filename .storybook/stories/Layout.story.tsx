import { StyleSheet, View } from 'react-native';

import { FullScreenLayout, FullScreenLayoutCentered } from '@/components/fullScreen/FullScreenLayout';
import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { ContentLayout } from '@/design/layout/layout';
import { veskColors } from '@/design/theme/veskColors';
import { BodyMediumRegular } from '@/design/typography/elements';

export default { title: 'Layout' } satisfies StoryKind;

const LayoutItem = () => (
  <View style={styles.item}>
    <BodyMediumRegular style={styles.text}>Child component without layout styles</BodyMediumRegular>
  </View>
);

export const Content: Story = {
  name: 'Content Layout',
  render: () => (
    <ContentLayout style={styles.layout}>
      <LayoutItem />
      <LayoutItem />
      <LayoutItem />
    </ContentLayout>
  ),
};

export const FullScreen: Story = {
  name: 'Full Screen Layout',
  render: () => (
    <FullScreenLayout style={styles.layout}>
      <LayoutItem />
    </FullScreenLayout>
  ),
};

export const FullScreenCentered: Story = {
  name: 'Full Screen Layout Centered',
  render: () => (
    <FullScreenLayoutCentered style={styles.layout}>
      <LayoutItem />
    </FullScreenLayoutCentered>
  ),
};

const styles = StyleSheet.create({
  layout: { backgroundColor: veskColors.gray300 },
  item: {
    width: 180,
    padding: 8,
    borderWidth: 1,
    borderColor: 'black',
    backgroundColor: veskColors.white,
  },
  text: { textAlign: 'center' },
});
