import type { Caret } from './types';

export const caret: Caret = {
  readFromEnd: () => undefined,
  placeFromEnd: () => {},
  placeAt: (input, position) => input?.setSelection(position, position),
};
