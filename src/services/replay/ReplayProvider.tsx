import { createContext, use, useEffect, type ReactNode } from 'react';

import { replay } from '@/platform/replay';
import { logError } from '@/services/logging/log';

export type ReplayContextValue = {
  event: (name: string, pageStr: string, properties: Record<string, unknown>) => void;
  identify: (id: string) => void;
  /** Forgets the member and starts a new recording. */
  anonymize: () => void;
};

export const ReplayContext = createContext<ReplayContextValue>({
  event: () => {},
  identify: () => {},
  anonymize: () => {},
});

export const useReplay = () => use(ReplayContext);

const CHECK_INTERVAL_MS = 20000;

const operations: ReplayContextValue = {
  event: (name, pageStr, properties) => replay.event(name, { page_str: pageStr, ...properties }),
  identify: (id) => replay.identify(id),
  anonymize() {
    replay.anonymize();
    replay.restart();
  },
};

async function checkSession() {
  await replay.whenReady();
  if (await replay.readSession()) return;
  logError('FullStory session not found', {
    tags: { component: 'ReplayProvider', action: 'fullStoryStartup' },
  });
}

export function ReplayProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    const timer = setInterval(() => {
      checkSession().then(
        () => clearInterval(timer),
        () => {
          // The recorder did not answer: the next tick asks again.
        },
      );
    }, CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, []);

  return <ReplayContext value={operations}>{children}</ReplayContext>;
}
