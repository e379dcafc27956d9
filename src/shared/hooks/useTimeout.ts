import { useEffect, useEffectEvent } from 'react';

/** Calls the latest callback once after the delay; null arms no timer, a change starts anew. */
export function useTimeout(callback: (() => void) | undefined, delay: number | null) {
  const callLatest = useEffectEvent(() => callback?.());

  useEffect(() => {
    if (delay === null) return;
    const timer = setTimeout(() => callLatest(), delay);
    return () => clearTimeout(timer);
  }, [delay]);
}
