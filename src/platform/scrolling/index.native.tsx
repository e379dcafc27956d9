import { ScrollView as NativeScrollView } from 'react-native';

import type { ScrollViewComponent } from './types';

export const ScrollView: ScrollViewComponent = NativeScrollView;
