import { View } from 'react-native';

import { SegmentedControl, SegmentLabel } from '@/components/inputs/SegmentedControl';
import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';

import { LabelledItem } from '../decorators';

export default { title: 'Inputs' } satisfies StoryKind;

export const SegmentedControlComponent: Story<{ onChange: (segment: string) => void }> = {
  name: 'Segmented Control',
  args: { onChange: action('tapped') },
  render: ({ onChange }) => (
    <View style={{ paddingTop: 32 }}>
      <LabelledItem label="Primary">
        <SegmentedControl selected="First Link" onChange={onChange} contentContainerStyle={{ paddingHorizontal: 16 }}>
          <SegmentLabel>First Link</SegmentLabel>
          <SegmentLabel>Second Link</SegmentLabel>
          <SegmentLabel>Third Link</SegmentLabel>
        </SegmentedControl>
      </LabelledItem>
      <LabelledItem label="Alternate">
        <SegmentedControl
          variant="alternate"
          selected="Second Link"
          onChange={onChange}
          contentContainerStyle={{ backgroundColor: 'black', paddingHorizontal: 16 }}
        >
          <SegmentLabel>First Link</SegmentLabel>
          <SegmentLabel>Second Link</SegmentLabel>
          <SegmentLabel>Third Link</SegmentLabel>
        </SegmentedControl>
      </LabelledItem>
      <LabelledItem label="Scrollable">
        <SegmentedControl
          scrollEnabled
          selected="First Link"
          onChange={onChange}
          contentContainerStyle={{ paddingHorizontal: 16 }}
        >
          <SegmentLabel>First Link</SegmentLabel>
          <SegmentLabel>Second Link</SegmentLabel>
          <SegmentLabel>Third Link</SegmentLabel>
          <SegmentLabel>Fourth Link</SegmentLabel>
          <SegmentLabel>Fifth Link</SegmentLabel>
        </SegmentedControl>
      </LabelledItem>
    </View>
  ),
};
