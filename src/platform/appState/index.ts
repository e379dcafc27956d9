import { AppState, type AppStateStatus } from 'react-native';

export type { AppStateStatus };

/** Calls the listener whenever the app comes to the foreground or leaves it. */
export function subscribeToAppState(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const readAppState = () => AppState.currentState;
