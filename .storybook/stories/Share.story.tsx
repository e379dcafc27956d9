import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { ShareEmail } from '@/features/GiftCards/ShareEmail';
import { getGiftCardImage } from '@/shared/format/giftCardImages';

export default { title: 'Share' } satisfies StoryKind;

const card = {
  cardBackgroundImageUrl: getGiftCardImage(),
  cardValue: '$100',
  cardCode: 'K7QD-2M9X-4HTW-8R3C',
  onConfirm: () => {},
};

export const ShareEmailStory: Story = { name: 'Share Email', render: () => <ShareEmail {...card} /> };

export const ShareEmailValidationStory: Story = {
  name: 'Share Email Validation Error',
  render: () => <ShareEmail {...card} validationError="Please enter a valid email address" />,
};
