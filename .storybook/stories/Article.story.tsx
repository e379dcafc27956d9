import { View } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import VelistraCTAButton from '@/features/Discover/VelistraCTAButton';

import { Centred } from '../decorators';

export default { title: 'Article' } satisfies StoryKind;

export const VelistraCTAButtonStory: Story = {
  name: 'Article - VelistraCTAButtonStory',
  render: () => (
    <Centred>
      <View style={{ paddingHorizontal: 16 }}>
        <VelistraCTAButton />
      </View>
    </Centred>
  ),
};
