import { useLayoutEffect, useReducer, useRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';

import { caret } from '@/platform/caret';

/**
 * Holds the caret of a field whose text is laid out anew while it is typed. That sends it to the end, and whoever mends
 * a character in the middle would go on typing there. To be called with each change, before the new text is set,
 * and with a position where the caret is to stand elsewhere.
 */
export function useSteadyCaret(field: RefObject<TextInput | null>) {
  const place = useRef<() => void>(undefined);
  // A character that is refused leaves the text as it was, and moves the caret all the same.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useLayoutEffect(() => {
    place.current?.();
    place.current = undefined;
  });

  return (position?: number) => {
    const charactersBehind = caret.readFromEnd(field.current);
    if (position !== undefined) place.current = () => caret.placeAt(field.current, position);
    else if (charactersBehind !== undefined) {
      place.current = () => caret.placeFromEnd(field.current, charactersBehind);
    }
    redraw();
  };
}
