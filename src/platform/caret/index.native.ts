import type { Caret } from './types';

export const caret: Caret = {
  readFromEnd: () => undefined,
  placeFromEnd: () => {},
};
