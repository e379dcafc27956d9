// The faces travel while the app starts.
import '@/platform/fonts';

import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { App } from '@/app/App';
import { offerDeveloperHandle } from '@/app/developerHandle';
import { preloadLikelyFirstRoute } from '@/app/navigation/Navigator';
import { startMonitoring } from '@/app/startMonitoring';
import { followLinksByEnter } from '@/platform/keyboard';
import { ENV } from '@/services/config/environments';

startMonitoring();
void preloadLikelyFirstRoute();
followLinksByEnter();
if (ENV !== 'production') offerDeveloperHandle();

// Installed shells ask for the app by its name; those that the build generates, and the browser, for "main".
AppRegistry.registerComponent('Vesk', () => App);
registerRootComponent(App);
