import { BottomSheetTextInput } from '@gorhom/bottom-sheet';

import type { SheetTextInputComponent } from './types';

export const SheetTextInput: SheetTextInputComponent = BottomSheetTextInput;
