import type { WhenIdle } from './types';

export const whenIdle: WhenIdle = (task) => {
  const handle = requestIdleCallback(task, { timeout: 1000 });
  return () => cancelIdleCallback(handle);
};
