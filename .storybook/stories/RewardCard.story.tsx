import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { RewardCard } from '@/features/Offers/FeedCards';
import { RewardsIsi } from '@/features/Offers/OffersIsi';

import { FeedSlots } from './feedSamples';

export default { title: 'Feed' } satisfies StoryKind;

type RewardCardArgs = {
  firstItemLabel: string;
  secondItemLabel: string;
  handleNavigation: () => void;
  handleISIClick: () => void;
};

export const RewardFeedCard: Story<RewardCardArgs> = {
  name: 'Reward Feed Card',
  args: {
    firstItemLabel: 'Value Treatments',
    secondItemLabel: 'Complimentary Treatments',
    handleNavigation: action('navigate away!'),
    handleISIClick: action('ISI clicked!'),
  },
  render: ({ firstItemLabel, secondItemLabel, handleNavigation, handleISIClick }) => (
    <FeedSlots
      Card={RewardCard}
      Isi={RewardsIsi}
      labels={[firstItemLabel, secondItemLabel]}
      handleNavigation={handleNavigation}
      onLearnMore={handleISIClick}
    />
  ),
};
