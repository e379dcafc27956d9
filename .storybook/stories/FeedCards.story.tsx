import { ScrollView, View } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { BodyMediumMedium } from '@/design/typography/elements';
import { OfferCard, RewardCard, type FeedOffer } from '@/features/Offers/FeedCards';
import { OffersIsi, RewardsIsi } from '@/features/Offers/OffersIsi';
import { TREMACOR_URLS } from '@/services/config/links';

export default { title: 'Feed' } satisfies StoryKind;

const isi = {
  prescribingInformation: {
    statementHTML: `<b>See the <a href="${TREMACOR_URLS.prescribingUrl}">Prescribing Information</a>.</b>`,
  },
  content: { majorStatementFirstLineHTML: '<b>SEREVO® Cosmetic may cause serious side effects.</b>' },
};

const offer = (displayName: string, quantity: number): FeedOffer => ({
  id: `offer-${quantity}`,
  displayName,
  expiration: { format: '06.30.27' },
  isisConnection: { isis: [isi] },
  value: { unit: 'dollar', quantity },
});

const SLOTS = [
  { label: 'Value Treatments', item: offer('Save on SEREVO® Cosmetic', 25) },
  { label: 'Complimentary Treatments', item: offer('Appreciation Offer', 0) },
];

function Slots({ Card, Isi }: { Card: typeof RewardCard; Isi: typeof OffersIsi }) {
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 16, backgroundColor: '#f2f2f2' }}>
      {SLOTS.map(({ label, item }) => (
        <View key={label}>
          <BodyMediumMedium>{label}</BodyMediumMedium>
          <Card item={item} handleNavigation={() => console.log('navigate away!')}>
            <Isi
              isi={isi}
              onLearnMore={() => console.log('ISI popup!')}
              styles={{ body: { color: '#959292', fontSize: 11, lineHeight: 18 }, b: { fontWeight: '300' } }}
            />
          </Card>
        </View>
      ))}
    </ScrollView>
  );
}

export const OfferCardComponent: Story = {
  name: 'Offer Card',
  render: () => <Slots Card={OfferCard} Isi={OffersIsi} />,
};
export const RewardFeedCard: Story = { render: () => <Slots Card={RewardCard} Isi={RewardsIsi} /> };
