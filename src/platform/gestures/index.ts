import { View } from 'react-native';

import type { Gestures } from './types';

/** A browser recognises gestures anywhere, and so need not load their library before one is used. */
export const { GestureRoot }: Gestures = { GestureRoot: View };
