import { useEffect, useRef } from 'react';

/** Tells an answer whether what asked for it is still there to show it. */
export function useIsMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);
  return () => isMounted.current;
}
