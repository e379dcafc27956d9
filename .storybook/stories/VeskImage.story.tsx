import { VeskImage } from '@/components/images/VeskImage';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

import { PaddingDecorator } from '../decorators';
import { promotionPicture } from '../samplePictures';

export default { title: 'VeskImage', component: VeskImage, decorators: [PaddingDecorator(16)] } satisfies StoryKind;

const sample = { src: promotionPicture, alt: 'Example Alt' };

export const With1on1Aspect: Story = {
  name: 'VeskImage - with 1:1 aspect ratio',
  render: () => <VeskImage {...sample} styleConfig={{ aspectRatio: '100%' }} />,
};

export const WithDisclaimer: Story = {
  name: 'VeskImage with disclaimer',
  render: () => <VeskImage {...sample} styleConfig={{ aspectRatio: '54%' }} includeDisclaimerText />,
};

export const WithFixedHeight: Story = {
  name: 'VeskImage - with fixed height',
  render: () => <VeskImage {...sample} styleConfig={{ height: 200 }} />,
};

export const WithTransformation: Story = {
  name: 'VeskImage with transformation',
  render: () => <VeskImage {...sample} styleConfig={{ aspectRatio: '54%' }} transformations={['r_max']} />,
};
