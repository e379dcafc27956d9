import { View } from 'react-native';

import { doNothing, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { ShareEmail } from '@/features/GiftCards/ShareEmail';

import { cardArt } from '../sampleCards';

export default { title: 'Share' } satisfies StoryKind;

const panel = (name: string, validationError?: string): Story => ({
  name,
  render: () => (
    <View style={{ height: '100%' }}>
      <ShareEmail
        cardBackgroundImageUrl={cardArt.member}
        cardValue="$100"
        cardCode="K7QD-2M9X-4HTW-8R3C"
        onConfirm={doNothing}
        validationError={validationError}
      />
    </View>
  ),
});

export const ShareEmailStory = panel('Share Email');
export const ShareEmailValidationStory = panel('Share Email Validation Error', 'Please enter a valid email address');
