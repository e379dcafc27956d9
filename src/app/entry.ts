import { registerRootComponent } from 'expo';

import { App } from '@/app/App';
import '@/app/developerHandle';

registerRootComponent(App);
