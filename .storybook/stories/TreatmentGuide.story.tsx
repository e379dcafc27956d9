import { ScrollView, View } from 'react-native';

import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { TreatmentGuideCard } from '@/features/TreatmentGuides/TreatmentGuideCard';
import { settings } from '@/services/config/settings';

import { LabelledItem } from '../decorators';

export default { title: 'Feed' } satisfies StoryKind;

const card = {
  image: {
    src: `${settings.pictures.mediaHost}/image/upload/vesk/art/scene/face/serevo.png`,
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
    <ScrollView>
      <View style={{ padding: 16, backgroundColor: '#f2f2f2' }}>
        <LabelledItem label="Treatment Guide">
          <TreatmentGuideCard treatmentGuideCard={card} onNavigate={onNavigate} />
        </LabelledItem>
      </View>
    </ScrollView>
  ),
};
