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

/** When she came last; nothing while she is away. */
let cameAt = AppState.currentState === 'background' ? undefined : Date.now();
subscribeToAppState((state) => {
  if (state === 'background') cameAt = undefined;
  if (state === 'active') cameAt ??= Date.now();
});

/**
 * Counts how long the member has waited since now, or since her last return. When a phone wakes, all overdue timers fire
 * before any answer comes: what takes them at their word tells her of a failure that isn't there.
 */
export function startWaiting(): () => number {
  let begunAt = Date.now();
  let visit = cameAt;
  return () => {
    if (cameAt === undefined) return 0;
    if (visit !== cameAt) begunAt = visit = cameAt;
    return Date.now() - begunAt;
  };
}

/** Calls back once she has waited that long. Gives what ends it. */
export function afterWaiting(delay: number, callback: () => void) {
  const waited = startWaiting();
  function check() {
    const rest = delay - waited();
    if (rest > 0) timer = setTimeout(check, rest);
    else callback();
  }
  let timer = setTimeout(check, delay);
  return () => clearTimeout(timer);
}
