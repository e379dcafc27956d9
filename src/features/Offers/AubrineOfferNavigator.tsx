import { createStackNavigator } from '@react-navigation/stack';

import { stackScreenOptionsPush } from '@/components/navigation/headerOptions';
import { useTheme } from '@/design/theme/ThemeProvider';
import type { AubrineOfferParams } from '@/services/navigation/routeParams';

import { OfferConfirmationScreen } from './perk/OfferConfirmationScreen';
import { OfferPresentationScreen } from './perk/OfferPresentationScreen';
import { PatientOfferScreen } from './perk/PatientOfferScreen';

const Stack = createStackNavigator<AubrineOfferParams>();

export function AubrineOfferNavigator() {
  const theme = useTheme();
  return (
    <Stack.Navigator screenOptions={stackScreenOptionsPush({ theme, variant: 'alternate' })}>
      <Stack.Screen name="PatientOfferScreen" component={PatientOfferScreen} options={{ headerShown: false }} />
      <Stack.Screen name="OfferPresentationScreen" component={OfferPresentationScreen} />
      <Stack.Screen
        name="OfferConfirmationScreen"
        component={OfferConfirmationScreen}
        options={{ headerLeft: () => null, gestureEnabled: false }}
      />
    </Stack.Navigator>
  );
}
