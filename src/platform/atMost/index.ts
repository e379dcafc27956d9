import { afterWaiting } from '@/platform/appState';

/** Ends with the work, or without it after that time. */
export function atMost<Outcome>(time: number, work: Promise<Outcome>): Promise<Outcome | undefined> {
  let stopWaiting = () => {};
  const end = new Promise<undefined>((resolve) => {
    stopWaiting = afterWaiting(time, () => resolve(undefined));
  });
  return Promise.race([work, end]).finally(stopWaiting);
}
