import { ScrollView } from 'react-native';

import type { SheetScrollViewComponent } from './types';

export const SheetScrollView: SheetScrollViewComponent = ScrollView;
