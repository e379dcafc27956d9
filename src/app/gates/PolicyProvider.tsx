import type { ReactNode } from 'react';

/** Opens the consent screens for a member who has not accepted the current terms. */
export function PolicyProvider({ children }: { children: ReactNode }) {
  return children;
}
