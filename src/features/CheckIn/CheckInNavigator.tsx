import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { nativeStackScreenOptionsPush } from '@/components/navigation/headerOptions';
import { lazyScreen } from '@/components/navigation/lazyScreen';
import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import { useTheme } from '@/design/theme/ThemeProvider';
import type { CheckInParams } from '@/services/navigation/routeParams';

const Stack = createNativeStackNavigator<CheckInParams>();

const TreatmentGuideScreen = lazyScreen(
  async () => (await import('@/features/TreatmentGuides/programme/TreatmentGuideScreen')).TreatmentGuideScreen,
);

export function CheckInNavigator() {
  const theme = useTheme();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="CheckInPracticeScreen" component={PlaceholderScreen} />
      <Stack.Screen name="CheckInEventScreen" component={PlaceholderScreen} />
      <Stack.Screen
        name="TreatmentGuideScreen"
        component={TreatmentGuideScreen}
        options={nativeStackScreenOptionsPush({ theme, title: 'TREATMENT GUIDE', variant: 'alternate' })}
      />
    </Stack.Navigator>
  );
}
