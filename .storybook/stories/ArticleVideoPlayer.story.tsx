import { View } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { ArticleVideoPlayer } from '@/features/Discover/article/ArticleVideoPlayer';

import { drawing, sampleClip } from '../samplePictures';

export default { title: 'Article' } satisfies StoryKind;

export const VideoPlayer: Story = {
  name: 'Article Video Player',
  render: () => (
    <View style={{ height: 232, backgroundColor: '#000000' }}>
      <ArticleVideoPlayer src={sampleClip} posterSrc={drawing('scene/consultation/1')} videoLocation={{}} />
    </View>
  ),
};
