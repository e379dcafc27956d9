import { AppState, type AppStateStatus } from 'react-native';

export type { AppStateStatus };

/** Calls the listener whenever the app comes to the foreground or leaves it. */
export function subscribeToAppState(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const readAppState = () => AppState.currentState;

/** Ends when the app, which runs behind a locked screen or another app, comes to the front. */
export const comesToFront = () =>
  new Promise<void>((resolve) => {
    const unsubscribe = subscribeToAppState((state) => {
      if (state === 'background') return;
      unsubscribe();
      resolve();
    });
  });
