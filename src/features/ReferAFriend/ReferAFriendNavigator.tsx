import { createStackNavigator } from '@react-navigation/stack';

import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import type { ReferAFriendParams } from '@/services/navigation/routeParams';

const Stack = createStackNavigator<ReferAFriendParams>();

export function ReferAFriendNavigator() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="ReferAFriendScreen" component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
