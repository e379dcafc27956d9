import { View } from 'react-native';

import { SlideToConfirm } from '@/components/inputs/SlideToConfirm';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

export default { title: 'Swipe' } satisfies StoryKind;

export const SlideToConfirmStory: Story = {
  name: 'Swipe to Confirm',
  render: () => (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <SlideToConfirm onConfirm={() => console.log('Confirmed!')} />
    </View>
  ),
};
