import { createContext, use, type ReactNode } from 'react';

export interface ReplayContextValue {
  event: (name: string, pageStr: string, properties: Record<string, unknown>) => void;
  identify: (id: string) => void;
  /** Forgets the member and starts a new recording. */
  anonymize: () => void;
}

export const ReplayContext = createContext<ReplayContextValue>({
  event: () => {},
  identify: () => {},
  anonymize: () => {},
});

export const useReplay = () => use(ReplayContext);

export function ReplayProvider({ children }: { children: ReactNode }) {
  return children;
}
