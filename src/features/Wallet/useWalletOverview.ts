import { useNavigation } from '@react-navigation/native';

import type { CardRecord } from '@/components/walletCard/cardTypes';

type SectionRoute = 'PointsScreen' | 'OffersScreen' | 'GiftCardsScreen' | 'PaymentPlansScreen';

/** Each section opens its own screen, on the card that was pressed. */
export function useWalletOverview() {
  const { navigate } = useNavigation();

  return {
    onPressSectionTitle: (route: SectionRoute) => () => navigate(route, {}),
    onPressShowMoreButton: (route: SectionRoute, cardId?: string) => () => {
      if (cardId) navigate(route, { cardId });
    },
    onPressCard: (route: SectionRoute, afterwards?: () => void) => (_index: number, card: CardRecord) => {
      navigate(route, { cardId: card.id });
      afterwards?.();
    },
  };
}
