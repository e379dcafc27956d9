import { use, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useDimensions } from '@/design/layout/DimensionsProvider';
import { isAndroid } from '@/platform/os';

const HIDDEN = { isKeyboardVisible: false, keyboardHeight: 0 };

/** How much of the window the keyboard covers, from its lower edge. */
export function useKeyboard() {
  const [keyboard, setKeyboard] = useState(HIDDEN);
  const insets = use(SafeAreaInsetsContext);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboard({ isKeyboardVisible: true, keyboardHeight: endCoordinates.height }),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(HIDDEN)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  // Android counts from its navigation bar up, and the app reaches below that.
  const bar = isAndroid && keyboard.isKeyboardVisible && insets ? insets.bottom : 0;
  return { ...keyboard, keyboardHeight: keyboard.keyboardHeight + bar };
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
