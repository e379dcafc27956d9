import { BottomSheetScrollView } from '@gorhom/bottom-sheet';

import type { SheetScrollViewComponent } from './types';

export const SheetScrollView: SheetScrollViewComponent = ({ children, ...view }) => (
  <BottomSheetScrollView {...view}>{children}</BottomSheetScrollView>
);
