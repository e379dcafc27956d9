import { heading, paragraph, richText } from '@vesk/content/richTextNodes';
import { ScrollView } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import type { SplitCopyImageData } from '@/features/Content/splitCopyImage/getSplitCopyImageProps';
import { SplitCopyImage } from '@/features/Content/splitCopyImage/SplitCopyImage';
import { settings } from '@/services/config/settings';

import { drawing } from '../samplePictures';

export default { title: 'Contentful Treatment Guide', excludeStories: ['splitCopyImageMockData'] } satisfies StoryKind;

const face = drawing('scene/face/serevo');
const product = drawing('product/serevo/1');

export const splitCopyImageMockData: SplitCopyImageData = {
  imageType: 'imageGrid',
  topLeftSmallTileUri: face,
  topMiddleSmallTileUri: product,
  topRightSmallTileUri: drawing('scene/eye/serevo'),
  middleLeftSmallTileUri: drawing('logo/black/serevo', '1:1'),
  bottomLeftSmallTileUri: product,
  rightLargeTileUri: face,
  imageWithDisclaimer: face,
  imageWithDisclaimerAlt: 'Sample disclaimer image',
  disclaimerTextColor: '#FFFFFF',
  brandColor: '#9898FC',
  disclaimer: richText(paragraph('Sample disclaimer for multiple images')),
  headline: richText(heading(1, 'This is a sample headline')),
  copy: richText(
    paragraph(
      'Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi.',
    ),
  ),
  buttonCopy: 'Find a Vesk provider',
  url: '/search?brand=serevo',
  brandData: {
    fullBrandName: `${settings.productNames.serevo} Important Information`,
    shortBrandName: 'SEREVO®',
    codeId: 'serevo',
    treatmentPoints: '200 Points',
    treatmentType: 'Injection',
    treatmentPrice: '$400 - $600',
    treatmentDuration: '10 - 15 minutes',
    treatmentFrequency: 'No more than every 3 months',
    treatmentResultsTime: null,
    treatmentDowntime: 'None',
  },
};

export const SplitCopyAndImage: Story = {
  render: () => (
    <ScrollView>
      <SplitCopyImage data={splitCopyImageMockData} />
    </ScrollView>
  ),
};
