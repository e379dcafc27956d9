import { VeskImage } from '@/components/images/VeskImage';
import type { StoryKind } from '@/debug/catalogue/stories';

import { promotionPicture } from '../samplePictures';

export default { title: 'Atoms' } satisfies StoryKind;

export function VeskImageComponent() {
  return <VeskImage src={promotionPicture} alt="Example Alt" styleConfig={{ aspectRatio: '54%' }} />;
}
VeskImageComponent.storyName = 'VeskImage';
