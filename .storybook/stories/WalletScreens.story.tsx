import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { CardCarousel } from '@/components/walletCard/CardCarousel';
import { KESTRIN_POINTS, type CardProps, type CardRecord } from '@/components/walletCard/cardTypes';
import { doNothing, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { BodySmallRegular } from '@/design/typography/elements';
import { GiftCardDetails } from '@/features/GiftCards/screen/GiftCardDetails';
import { GiftCardsLayout } from '@/features/GiftCards/screen/GiftCardsLayout';
import { AddGiftCardCodeForm } from '@/features/GiftCards/trays/AddGiftCardCodeDialog';
import { AddGiftCardDialog } from '@/features/GiftCards/trays/menus';
import { MyPointsTab } from '@/features/Wallet/points/MyPointsTab';
import { Wallet } from '@/features/Wallet/Wallet';
import { BRAND_LOGO_URL_COLOR_VARIANTS, BRAND_LOGO_URLS, MEMBER_CARD_URLS } from '@/shared/wallet/cardArt';

import { Centred } from '../decorators';
import { card, displayName, helpfulLinks } from '../sampleCards';

export default { title: 'Wallet Screens' } satisfies StoryKind;

const INK = '#090909';
const expirationDate = 'Dec 31';

const pointsCards = [card('$20 in points', 'member', { expirationDate })];
const offer = card('$75 off', undefined, { backgroundColor: INK, expirationDate });
const namedOffer = { ...offer, displayName };
const giftCardsOf = (...values: string[]) => values.map((value) => card(value, undefined, { backgroundColor: INK }));

export const Wallet_initial_state: Story = () => (
  <Wallet pointsCards={[card('$0 in points', 'member', { id: '1', displayName })]} offersCards={[]} giftCards={[]} />
);

export const Wallet_with_concepts: Story = () => (
  <Wallet pointsCards={pointsCards} offersCards={[offer, namedOffer]} giftCards={giftCardsOf('$75')} />
);

export const Wallet_offers_overflow: Story = () => (
  <Wallet
    pointsCards={pointsCards}
    offersCards={[offer, namedOffer, namedOffer, namedOffer]}
    giftCards={giftCardsOf('$50')}
    showMoreOffersButton
    offersMoreCount={2}
    showMoreOffersBackgroundColor="#141414"
    showMoreOffersBorderColor="#3B3B3B"
    showMoreOffersButtonTextColor="#FFFFFF"
  />
);

export const Wallet_gift_cards_overflow: Story = () => (
  <Wallet
    pointsCards={pointsCards}
    offersCards={[]}
    giftCards={giftCardsOf('$50', '$50', '$75', '$100')}
    showMoreGiftCardsButton
    giftCardsMoreCount={2}
  />
);

const pointsTab = (balance: number, own: CardProps): Story => ({
  render: () => (
    <MyPointsTab
      balance={balance}
      card={{ cardBackgroundImageUrl: MEMBER_CARD_URLS.regular, topLogoUrl: BRAND_LOGO_URLS.vesk, displayName, ...own }}
      links={helpfulLinks}
    />
  ),
});

export const My_Points_Empty_Treatments = pointsTab(0, { value: '$0 in points' });
export const My_Points_With_Treatments = pointsTab(2400, { value: '$2400 points', expirationDate });
export const My_Points_Kestrin_With_Treatments = pointsTab(500, {
  value: '$500 points',
  expirationDate,
  // The tier's art is light, so its text and logo are dark.
  cardBackgroundImageUrl: MEMBER_CARD_URLS.kestrin,
  topLogoUrl: BRAND_LOGO_URL_COLOR_VARIANTS.dark.vesk,
  type: KESTRIN_POINTS,
});

export const AddGiftCardDialogStory = {
  title: 'Add Gift Card Dialog',
  render: () => (
    <Centred>
      <View>
        <AddGiftCardDialog onAddWithCodePress={doNothing} onPurchaseNewCardPress={doNothing} onClose={doNothing} />
      </View>
    </Centred>
  ),
};

export const GiftCardCodeDialogStory = {
  title: 'Gift Card Code Dialog',
  render: () => (
    <Centred>
      <AddGiftCardCodeForm onSubmitCode={doNothing} isInSheet={false} />
    </Centred>
  ),
};

type GiftCard = CardRecord & { code: string; name: string };

const giftCards = [
  { value: '$50', brand: 'Vesk', code: 'K7QD-2M9X-4HTW-8R3C' },
  { value: '$75', brand: 'ONDIRA®', code: 'B5NF-6ZP1-W8LA-3JY7' },
  { value: '$75', brand: 'ONDIRA®', code: 'B5NF-6ZP1-W8LA-3JY7' },
].map(({ value, brand, code }, index): GiftCard => ({
  index,
  value,
  code,
  name: `${value} Off ${brand} Gift Card`,
  textStyle: { color: INK },
}));

function GiftCards({ cards, isiMessage }: { cards: GiftCard[]; isiMessage?: ReactNode }) {
  const [index, setIndex] = useState(0);
  const selected = cards[index];

  return (
    <GiftCardsLayout
      isEmpty={cards.length === 0}
      carousel={
        <CardCarousel cards={cards} selectedCardIndex={index} onCardChange={(shown) => setIndex(shown.index ?? 0)} />
      }
      selectedCardDetails={
        selected && (
          <GiftCardDetails
            name={selected.name}
            code={selected.code}
            descriptionValue={selected.value}
            onCopyCodePress={doNothing}
          />
        )
      }
      isiMessage={isiMessage}
      goBack={doNothing}
      onAddGiftCardPress={doNothing}
      onAddGiftCardByCodePress={doNothing}
      onBuyGiftCardPress={doNothing}
      onRemoveCardPress={doNothing}
      onSendGiftCardPress={doNothing}
      onTermsConditionsPress={doNothing}
    />
  );
}

export const Gift_card: Story = () => <GiftCards cards={giftCards.slice(0, 1)} />;

export const Gift_card_multiple: Story = () => (
  <GiftCards
    cards={giftCards}
    isiMessage={<BodySmallRegular>[Safety info only if Serevo or Aubrine mentioned]</BodySmallRegular>}
  />
);

export const Gift_card_empty: Story = () => <GiftCards cards={[]} />;
