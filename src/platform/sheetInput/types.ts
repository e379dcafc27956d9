import type { ComponentType } from 'react';
import type { TextInputProps } from 'react-native';

/** A text field that keeps its sheet above the keyboard. It throws outside a sheet. */
export type SheetTextInputComponent = ComponentType<TextInputProps>;
