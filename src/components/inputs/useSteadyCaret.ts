import { useLayoutEffect, useReducer, useRef, type RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { caret } from '@/platform/caret';

import { endBeforeDeletedSign } from './mask';

/**
 * Holds the caret of a field whose text is laid out anew while it is typed. That sends it to the end, and whoever mends
 * a character in the middle would go on typing there. `keepCaret` is to be called with each typed text, before the
 * new one is set.
 */
export function useSteadyCaret(field: RefObject<TextInput | null>, shown: string) {
  const place = useRef<() => void>(undefined);
  const lastKey = useRef<string>(undefined);
  // A character that is refused leaves the text as it was, and moves the caret all the same.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useLayoutEffect(() => {
    place.current?.();
    place.current = undefined;
  });

  const onKeyPress: TextInputProps['onKeyPress'] = ({ nativeEvent }) => {
    lastKey.current = nativeEvent.key;
  };

  const keepCaret = (typed: string) => {
    const charactersBehind = caret.readFromEnd(field.current);
    // The new layout puts a deleted sign back. The caret passes it, or it would stop every deletion there.
    const position = lastKey.current === 'Delete' ? undefined : endBeforeDeletedSign(shown, typed);
    if (position !== undefined) place.current = () => caret.placeAt(field.current, position);
    else if (charactersBehind !== undefined) {
      place.current = () => caret.placeFromEnd(field.current, charactersBehind);
    }
    redraw();
  };

  return { onKeyPress, keepCaret };
}
