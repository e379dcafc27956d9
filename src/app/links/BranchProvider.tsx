import type { ReactNode } from 'react';

/** The session with the deep-link service. */
export function BranchProvider({ children }: { children: ReactNode }) {
  return children;
}
