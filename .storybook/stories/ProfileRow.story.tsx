import { View } from 'react-native';

import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { ProfileRow } from '@/features/Settings/ProfileRow';

import { LabelledItem } from '../decorators';

export default { title: 'Profile' } satisfies StoryKind;

type ProfileRowArgs = {
  primatyRowLabel: string;
  alternateRowLabel: string;
  onPress: () => void;
};

export const ProfileRowComponent: Story<ProfileRowArgs> = {
  name: 'Profile Row',
  args: { primatyRowLabel: 'Personal Information', alternateRowLabel: 'Log Out', onPress: action('Row pressed!') },
  render: ({ primatyRowLabel, alternateRowLabel, onPress }) => (
    <View style={{ padding: 16 }}>
      <LabelledItem label="Primary">
        <ProfileRow item={{ label: primatyRowLabel, onPress }} />
      </LabelledItem>
      <LabelledItem label="Alternate">
        <ProfileRow lastItemColor="red" item={{ label: alternateRowLabel, onPress }} />
      </LabelledItem>
    </View>
  ),
};
