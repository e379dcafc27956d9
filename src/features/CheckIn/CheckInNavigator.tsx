import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { edgeSwipe } from '@/components/navigation/edgeSwipe';
import { nativeStackScreenOptionsPush } from '@/components/navigation/headerOptions';
import { lazyScreen } from '@/components/navigation/lazyScreen';
import { useTheme } from '@/design/theme/ThemeProvider';
import type { CheckInStackParams } from '@/services/navigation/routeParams';

import { CheckInEventScreen, CheckInPracticeScreen } from './entryScreens';

const OfferDetailScreen = lazyScreen(
  async () => (await import('@/features/Offers/detail/OfferDetailScreen')).OfferDetailScreen,
);

const Stack = createNativeStackNavigator<CheckInStackParams>();

const TreatmentGuideScreen = lazyScreen(
  async () => (await import('@/features/TreatmentGuides/programme/TreatmentGuideScreen')).TreatmentGuideScreen,
);

export function CheckInNavigator() {
  const theme = useTheme();
  const pushed = (title: string) => nativeStackScreenOptionsPush({ theme, title, variant: 'alternate' });

  return (
    <Stack.Navigator screenOptions={edgeSwipe}>
      <Stack.Screen name="CheckInEventScreen" component={CheckInEventScreen} options={{ headerShown: false }} />
      <Stack.Screen name="CheckInPracticeScreen" component={CheckInPracticeScreen} options={{ headerShown: false }} />
      <Stack.Screen name="OfferDetailScreen" component={OfferDetailScreen} options={pushed('OFFER')} />
      <Stack.Screen name="TreatmentGuideScreen" component={TreatmentGuideScreen} options={pushed('TREATMENT GUIDE')} />
    </Stack.Navigator>
  );
}
