import { ScrollView, View } from 'react-native';

import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { TreatmentGuideCard } from '@/features/TreatmentGuides/TreatmentGuideCard';

import { LabelledItem } from '../decorators';
import { drawing } from '../samplePictures';

export default { title: 'Feed' } satisfies StoryKind;

const card = {
  image: {
    src: drawing('scene/face/serevo'),
    alt: 'A woman with a relaxed smile',
    disclaimer: 'Actual patient. Results may vary.',
  },
  title: { source: 'SEREVO® Treatment Guide' },
  subTitle: { source: 'serevatoxin injection' },
  fact: { label: 'AREA(S) OF CONCERN', description: 'Frown lines, crow’s feet, and forehead lines.' },
};

export const TreatmentGuide: Story<{ onNavigate: () => void }> = {
  args: { onNavigate: action('Learn more pressed!') },
  render: ({ onNavigate }) => (
    // The open panel "Actions" covers the lower half: the card must be able to scroll above it.
    <ScrollView contentContainerStyle={{ paddingBottom: 480 }}>
      <View style={{ padding: 16, backgroundColor: '#f2f2f2' }}>
        <LabelledItem label="Treatment Guide">
          <TreatmentGuideCard treatmentGuideCard={card} onNavigate={onNavigate} />
        </LabelledItem>
      </View>
    </ScrollView>
  ),
};
