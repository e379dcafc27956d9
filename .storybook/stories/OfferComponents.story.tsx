import { View } from 'react-native';

import { PlaceIcon } from '@/assets/icons/icons';
import { FullScreenLayout } from '@/components/fullScreen/FullScreenLayout';
import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { TermsAndConditionsHtmlParser } from '@/features/Offers/TermsAndConditionsHtmlParser';
import { OfferProviderCard } from '@/features/Offers/wallet/OfferProviderCard';

export default { title: 'Wallet Components' } satisfies StoryKind;

const TERMS = `<ul>
  <li>Redeem 1400 Vesk points for one treatment of up to <b>50 units</b> of SEREVO® Cosmetic.</li>
  <li>The offer expires 180 days after it is issued into your wallet.</li>
  <li>You must be a Vesk member.</li>
  <li>Your provider decides whether you are a candidate for treatment.
    <ul>
      <li>The offer can be applied at a participating provider only.</li>
      <li>Another line item within nested ul tag.</li>
    </ul>
  </li>
  <li>The standard terms of Vesk apply.</li>
  <li>No points are earned on this treatment.</li>
</ul>`;

export const Offer_provider_card: Story = {
  render: () => (
    <FullScreenLayout>
      <OfferProviderCard
        logo={
          <View style={{ width: 24, height: 24 }}>
            <PlaceIcon />
          </View>
        }
        title="Juniper Skin Studio"
        details={['Extended Hours']}
        address="48 Mercer Street, Suite 2, New York, NY 10013"
      />
    </FullScreenLayout>
  ),
};

export const Terms_and_conditions_html_parser: Story = {
  render: () => (
    <View style={{ paddingVertical: 8 }}>
      <TermsAndConditionsHtmlParser html={TERMS} />
    </View>
  ),
};
