import { createStackNavigator } from '@react-navigation/stack';

import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import type { AubrineOfferParams } from '@/services/navigation/routeParams';

const Stack = createStackNavigator<AubrineOfferParams>();

export function AubrineOfferNavigator() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="OfferPresentationScreen" component={PlaceholderScreen} />
      <Stack.Screen name="OfferConfirmationScreen" component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
