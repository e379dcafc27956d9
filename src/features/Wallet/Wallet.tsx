import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { CardSection, type CardSectionProps } from '@/components/walletCard/CardSection';
import { CardType, type CardRecord } from '@/components/walletCard/cardTypes';
import type { ShowMoreColors } from '@/components/walletCard/ShowMoreCardsButton';
import { veskColors } from '@/design/theme/veskColors';
import { hasPaymentPlansSectionCards } from '@/features/PaymentPlans/wallet/hasPaymentPlansSectionCards';
import { PaymentPlansCardSection } from '@/features/PaymentPlans/wallet/PaymentPlansCardSection';
import { ReferralCodeWalletFlow } from '@/features/ReferAFriend/ReferralCodeWalletFlow';
import { testIDs } from '@/shared/testIDs';

import { getOrderedMenuItems } from './sectionOrder';

const MAX_CARDS = 4;

const DARK_TAB: ShowMoreColors = {
  buttonTextColor: '#FFFFFF',
  borderColor: '#ffffff33',
  backgroundColor: '#090909',
  gradientBackgroundColors: [
    veskColors.blackTransparent,
    veskColors.blackColor50,
    veskColors.blackOpaque,
    veskColors.blackColor50,
    veskColors.blackOpaque,
  ],
};

interface Holding {
  /** All of them: the wallet shows the first four and counts the rest. */
  cards: CardRecord[];
  loading?: boolean;
}

interface WalletProps {
  points: Holding;
  offers: Holding;
  giftCards: Holding;
  financing: Omit<ComponentProps<typeof PaymentPlansCardSection>, 'title' | 'onPress'>;
  onPointsCardPress?: () => void;
}

type SectionRoute = 'PointsScreen' | 'OffersScreen' | 'GiftCardsScreen' | 'PaymentPlansScreen';

/** Each section opens its own screen, on the card that was pressed. */
function useWalletOverview() {
  const { navigate } = useNavigation();
  return {
    onPressSectionTitle: (route: SectionRoute) => () => navigate(route, {}),
    onPressShowMoreButton: (route: SectionRoute, cardId?: string) => () => cardId && navigate(route, { cardId }),
    onPressCard: (route: SectionRoute, afterwards?: () => void) => (_: number, card: CardRecord) => {
      navigate(route, { cardId: card.id });
      afterwards?.();
    },
  };
}

export function Wallet({ points, offers, giftCards, financing, onPointsCardPress }: WalletProps) {
  const { onPressSectionTitle, onPressCard, onPressShowMoreButton } = useWalletOverview();
  const application = financing.financingApplication;

  const section = (
    route: SectionRoute,
    { cards, loading }: Holding,
    afterCardPress?: () => void,
  ): CardSectionProps => ({
    loading,
    cards: cards.slice(0, MAX_CARDS),
    showViewMoreButton: cards.length > MAX_CARDS,
    moreCount: cards.length - MAX_CARDS,
    onPress: onPressSectionTitle(route),
    onCardPress: onPressCard(route, afterCardPress),
    onShowMorePress: onPressShowMoreButton(route, cards[MAX_CARDS]?.id),
  });

  const sections = getOrderedMenuItems(
    {
      anyOffers: offers.cards.length > 0,
      anyGiftCards: giftCards.cards.length > 0,
      isShowingFinancingCard: hasPaymentPlansSectionCards(application?.status, application?.borrowerStatus),
    },
    {
      Points: <CardSection key="points" title="points" {...section('PointsScreen', points, onPointsCardPress)} />,
      Offers: (
        <CardSection
          key="offers"
          title="offers"
          titleAccessory={<ReferralCodeWalletFlow type={CardType.Offers} />}
          showMoreColors={DARK_TAB}
          {...section('OffersScreen', offers)}
        />
      ),
      'Gift Cards': (
        <CardSection key="giftCards" title="gift cards" showBorderOnCard {...section('GiftCardsScreen', giftCards)} />
      ),
      'Payment Plans': (
        <PaymentPlansCardSection
          key="paymentPlans"
          title="payment plans"
          onPress={onPressSectionTitle('PaymentPlansScreen')}
          {...financing}
        />
      ),
    },
  );

  return (
    <ScrollView contentContainerStyle={styles.content} testID={testIDs.wallet.wallet}>
      {sections}
    </ScrollView>
  );
}

// The scan button floats over the last 88.
const styles = StyleSheet.create({ content: { flexGrow: 1, paddingBottom: 88 } });
