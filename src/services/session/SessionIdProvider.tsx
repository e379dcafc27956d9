import { createContext, use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';

import { createRandomId } from '@/platform/randomId';
import { sessionIdPlugin } from '@/services/analytics/plugins/sessionId';
import { useConfig } from '@/services/config/ConfigProvider';

const RENEWAL_MS = 120_000;

export interface SessionIdContextValue {
  sessionId?: string;
  /** Sets the id that is held here; events keep the one they have. */
  setSessionId: (id: string) => void;
  clearSessionId: () => void;
}

export const SessionIdContext = createContext<SessionIdContextValue>({
  setSessionId: () => {},
  clearSessionId: () => {},
});

export const useSessionId = () => use(SessionIdContext);

/** Keeps the random id by which events of one visit belong together. */
export function SessionIdProvider({ children }: { children: ReactNode }) {
  const { appState } = useConfig();
  const [sessionId, setSessionId] = useState<string>();

  const renewSessionId = () => {
    const id = createRandomId();
    sessionIdPlugin.setSessionId(id);
    setSessionId(id);
  };
  const clearSessionId = () => {
    setSessionId(undefined);
    sessionIdPlugin.clearSessionId();
  };

  const followAppState = useEffectEvent(() => {
    if (appState === 'active') renewSessionId();
    else if (appState === 'inactive' || appState === 'background') clearSessionId();
  });

  useEffect(() => followAppState(), [appState]);

  const renew = useEffectEvent(renewSessionId);

  useEffect(() => {
    const timer = setInterval(() => renew(), RENEWAL_MS);
    return () => clearInterval(timer);
  }, []);

  return <SessionIdContext value={{ sessionId, setSessionId, clearSessionId }}>{children}</SessionIdContext>;
}
