import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import type { CheckInParams } from '@/services/navigation/routeParams';

const Stack = createNativeStackNavigator<CheckInParams>();

export function CheckInNavigator() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="CheckInPracticeScreen" component={PlaceholderScreen} />
      <Stack.Screen name="CheckInEventScreen" component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
