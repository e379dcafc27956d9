import { useEffect, useEffectEvent } from 'react';

/** Calls one function when the screen first shows, and the other when it closes. */
export function useOnMount(onMount?: () => unknown, onCleanup?: () => void) {
  const mount = useEffectEvent(() => {
    onMount?.();
  });
  const cleanUp = useEffectEvent(() => onCleanup?.());

  useEffect(() => {
    mount();
    return () => cleanUp();
  }, []);
}
