import { paragraph, richText } from '@vesk/content/richTextNodes';
import { View } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import type { HeroEntry } from '@/features/Content/article/articleEntry';
import { ArticleHero } from '@/features/Discover/article/ArticleHero';

import { entry, imageEntry } from '../sampleEntries';

export default { title: 'Components' } satisfies StoryKind;

const mobileHero: HeroEntry = entry('blockImage', 'Article hero', {
  image: imageEntry('scene/face/serevo', { width: 1200, height: 800 }, { alt: 'A SEREVO® Cosmetic patient' }),
  disclaimer: richText(paragraph('Actual SEREVO® Cosmetic patient. Results may vary.')),
  textColor: '#FFFFFF',
});

export const ContentfulArticle: Story<{ breadcrumb: string; headline: string }> = {
  name: 'Contentful Article Hero',
  args: { breadcrumb: 'BREAD > CRUMB', headline: 'Example Headline' },
  render: (args) => (
    <View>
      <ArticleHero mobileHero={mobileHero} {...args} />
    </View>
  ),
};
