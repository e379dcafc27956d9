import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

import { screenDimension } from '@/platform/screen';

function subscribe(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** The width of the device's screen, which the app's window need not fill. */
export const useScreenWidth = () => useSyncExternalStore(subscribe, () => Dimensions.get(screenDimension).width);
