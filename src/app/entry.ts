// The faces travel while the app starts.
import '@/platform/fonts';

import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { endEditingWithKeyboard, followLinksByEnter } from '@/platform/keyboard';
import { ENV } from '@/services/config/environments';

import { App } from './App';
import { offerDeveloperHandle } from './developerHandle';
import { preloadLikelyFirstRoute } from './navigation/Navigator';
import { startMonitoring } from './startMonitoring';

startMonitoring();
void preloadLikelyFirstRoute();
followLinksByEnter();
endEditingWithKeyboard();
if (ENV !== 'production') offerDeveloperHandle();

// Installed shells ask for the app by its name; those that the build generates, and the browser, for "main".
AppRegistry.registerComponent('Vesk', () => App);
registerRootComponent(App);
