import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { OfferCard } from '@/features/Offers/FeedCards';
import { OffersIsi } from '@/features/Offers/OffersIsi';

import { FeedSlots } from './feedSamples';

export default { title: 'Feed' } satisfies StoryKind;

export const OfferCardComponent: Story<{ handleNavigation: () => void; onLearnMore: () => void }> = {
  name: 'Offer Card',
  args: { handleNavigation: action('navigate away!'), onLearnMore: action('ISI popup!') },
  render: (handlers) => (
    <FeedSlots
      Card={OfferCard}
      Isi={OffersIsi}
      labels={['Value Treatments', 'Complimentary Treatments']}
      {...handlers}
    />
  ),
};
