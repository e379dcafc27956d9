import type { TextInput } from 'react-native';

import type { Caret } from './types';

// In the browser the reference to a text input is its element.
const elementOf = (input: TextInput | null) => input as unknown as HTMLInputElement | null;

export const caret: Caret = {
  readFromEnd: (input) => {
    const element = elementOf(input);
    // Inputs of some types, such as "email", tell no position.
    return typeof element?.selectionEnd === 'number' ? element.value.length - element.selectionEnd : undefined;
  },
  placeFromEnd: (input, charactersBehind) => {
    const element = elementOf(input);
    const position = Math.max(0, (element?.value.length ?? 0) - charactersBehind);
    element?.setSelectionRange(position, position);
  },
  placeAt: (input, position) => elementOf(input)?.setSelectionRange(position, position),
};
