import { useQuery } from '@apollo/client/react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { TierHeader } from '@/components/headers/TierHeader';
import { preloadHtmlParser } from '@/components/html/useParsedHtml';
import { edgeSwipe } from '@/components/navigation/edgeSwipe';
import { nativeStackScreenOptionsPush } from '@/components/navigation/headerOptions';
import { lazyScreen } from '@/components/navigation/lazyScreen';
import { useTheme } from '@/design/theme/ThemeProvider';
import { isConsumerTierKestrin } from '@/services/consumerTier/ConsumerTierProvider';
import { graphql } from '@/services/graphql/programme';
import type { MyWalletStackParams } from '@/services/navigation/routeParams';
import { consumerOf } from '@/services/viewer/consumerOf';

import { WalletScreen } from './WalletScreen';

const NAVIGATOR_PROFILE_QUERY = graphql(`
  query navigatorProfileQuery {
    viewer {
      id
      profile {
        __typename
        ... on ConsumerProfile {
          id
          loyalty {
            id
            points {
              id
              available
              tier
            }
          }
        }
      }
    }
  }
`);

const GiftCardScreen = lazyScreen(
  async () => (await import('@/features/GiftCards/screen/GiftCardScreen')).GiftCardScreen,
);

const GiftCardDetailScreen = lazyScreen(
  async () => (await import('@/features/GiftCards/older/GiftCardDetailScreen')).GiftCardDetailScreen,
);

const OffersScreen = lazyScreen(async () => {
  const [screen] = await Promise.all([import('@/features/Offers/wallet/OffersScreen'), preloadHtmlParser()]);
  return screen.OffersScreen;
});

const PointsScreen = lazyScreen(async () => (await import('./points/PointsScreen')).PointsScreen);

const PaymentPlansScreen = lazyScreen(
  async () => (await import('@/features/PaymentPlans/PaymentPlansScreen')).PaymentPlansScreen,
);

const PaymentPlansLanding = lazyScreen(
  async () => (await import('@/features/PaymentPlans/PaymentPlansLandingRoute')).PaymentPlansLandingRoute,
);

const Stack = createNativeStackNavigator<MyWalletStackParams>();

export function MyWalletNavigator() {
  const theme = useTheme();
  const { data } = useQuery(NAVIGATOR_PROFILE_QUERY, { fetchPolicy: 'cache-and-network' });
  const isKestrin = isConsumerTierKestrin(consumerOf(data)?.loyalty?.points?.tier);

  return (
    <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'card', ...edgeSwipe }}>
      <Stack.Screen
        name="MyWalletScreen"
        component={WalletScreen}
        options={{ headerShown: true, header: () => <TierHeader title="Wallet" isKestrinMember={isKestrin} /> }}
      />
      <Stack.Screen name="GiftCardsScreen" component={GiftCardScreen} initialParams={{ isKestrin }} />
      <Stack.Screen name="OffersScreen" component={OffersScreen} initialParams={{ isKestrin }} />
      <Stack.Screen name="PointsScreen" component={PointsScreen} initialParams={{ isKestrin }} />
      <Stack.Screen name="PaymentPlansScreen" component={PaymentPlansScreen} initialParams={{ isKestrin }} />
      <Stack.Screen name="PaymentPlansLandingScreen" component={PaymentPlansLanding} />
      <Stack.Screen
        name="GiftCardDetailScreen"
        component={GiftCardDetailScreen}
        options={nativeStackScreenOptionsPush({ theme, title: 'GIFT CARD DETAILS' })}
      />
    </Stack.Navigator>
  );
}
