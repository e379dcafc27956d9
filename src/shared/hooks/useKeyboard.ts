import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { useDimensions } from '@/design/layout/DimensionsProvider';

const HIDDEN = { isKeyboardVisible: false, keyboardHeight: 0 };

export function useKeyboard() {
  const [keyboard, setKeyboard] = useState(HIDDEN);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboard({ isKeyboardVisible: true, keyboardHeight: endCoordinates.height }),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(HIDDEN)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  return keyboard;
}

/** A tablet's keyboard can float, and is then narrower than the window. */
export function useIsKeyboardFloating() {
  const { width } = useDimensions();
  const [isFloating, setFloating] = useState(false);

  useEffect(() => {
    const listener = Keyboard.addListener('keyboardWillChangeFrame', ({ endCoordinates }) =>
      setFloating(endCoordinates.width !== width),
    );
    return () => listener.remove();
  }, [width]);

  return isFloating;
}
