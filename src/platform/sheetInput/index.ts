import { TextInput } from 'react-native';

import type { SheetTextInputComponent } from './types';

export const SheetTextInput: SheetTextInputComponent = TextInput;
