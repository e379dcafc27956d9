import type { TextInput } from 'react-native';

/** The place of the caret in a text that is laid out anew while the member types. */
export type Caret = {
  /** The count of characters behind the caret; nothing where the platform keeps the caret in place itself. */
  readFromEnd: (input: TextInput | null) => number | undefined;
  placeFromEnd: (input: TextInput | null, charactersBehind: number) => void;
  placeAt: (input: TextInput | null, position: number) => void;
};
