import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The app draws edge to edge, so the top inset is the status bar; `StatusBar.currentHeight` knows Android only. */
export const useStatusBarHeight = () => useSafeAreaInsets().top;
