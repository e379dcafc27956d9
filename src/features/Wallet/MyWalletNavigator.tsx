import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import type { MyWalletParams } from '@/services/navigation/routeParams';

const Stack = createNativeStackNavigator<MyWalletParams>();

export function MyWalletNavigator() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="MyWalletScreen" component={PlaceholderScreen} />
      <Stack.Screen name="GiftCardsScreen" component={PlaceholderScreen} />
      <Stack.Screen name="OffersScreen" component={PlaceholderScreen} />
      <Stack.Screen name="PaymentPlansScreen" component={PlaceholderScreen} />
      <Stack.Screen name="PaymentPlansLandingScreen" component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
