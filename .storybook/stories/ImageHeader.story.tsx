import { ImageHeader } from '@/components/headers/ImageHeader';
import type { StoryKind } from '@/debug/catalogue/stories';

import { providerPicture } from '../samplePictures';

export default { title: 'ImageHeader', component: ImageHeader } satisfies StoryKind;

const handlers = {
  onBackPress: () => console.log('Back pressed'),
  onImagePress: () => console.log('Image pressed'),
};

export const ImageHeaderStory = () => <ImageHeader {...handlers} imageUrl={providerPicture} />;

export const ImageHeaderStoryWith5TotalImages = () => (
  <ImageHeader {...handlers} imageUrl={providerPicture} totalImages={5} />
);

export const ImageHeaderStoryWithoutImage = () => <ImageHeader {...handlers} />;
