import { useEffect, useRef } from 'react';

/** Calls the latest callback at each tick; null stops the ticks, a changed delay starts them anew. */
export function useInterval(callback: () => void, delay: number | null) {
  const latestCallback = useRef(callback);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  useEffect(() => {
    latestCallback.current = callback;
  }, [callback]);

  useEffect(() => {
    if (delay !== null) timer.current = setInterval(() => latestCallback.current(), delay);
    // Also without a delay: a reset may have started the ticks since.
    return () => clearInterval(timer.current);
  }, [delay]);

  const stopInterval = () => clearInterval(timer.current);

  return {
    stopInterval,
    /** Starts anew with the callback of this moment, which stays until the delay changes. */
    resetInterval(nextDelay: number) {
      stopInterval();
      timer.current = setInterval(latestCallback.current, nextDelay);
    },
  };
}
