import { navigateDeprecated } from '@/services/navigation/navigation';

/** Returns to the tab bar that stands; a plain `navigate` would stack a second one. */
export const goHome = () => navigateDeprecated('AppTabsNavigator', { screen: 'HomeScreen' });
