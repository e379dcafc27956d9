import { useEffect, useEffectEvent } from 'react';

import { logError, type LogOptions } from './log';

/** Logs an error when it appears, not at each drawing. A `message` is logged in its place. */
export function useLogError(error: unknown, { message, ...options }: LogOptions & { message?: string } = {}) {
  const log = useEffectEvent(() => logError(message ?? error, options));
  useEffect(() => {
    if (error) log();
  }, [error]);
}
