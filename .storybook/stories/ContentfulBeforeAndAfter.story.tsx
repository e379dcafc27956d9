import { ScrollView } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { ContentfulBeforeAndAfter } from '@/features/Content/beforeAndAfter/ContentfulBeforeAndAfter';

import { beforeAndAfterMockData } from './beforeAndAfterMocks';

const BeforeAndAfterExample = () => (
  <ScrollView>
    <ContentfulBeforeAndAfter data={beforeAndAfterMockData} />
  </ScrollView>
);

export default { title: 'Vesk Design System', component: BeforeAndAfterExample } satisfies StoryKind;

export const ContentfulBeforeAndAfterExample: Story = { name: 'Contentful Before and After Example' };
