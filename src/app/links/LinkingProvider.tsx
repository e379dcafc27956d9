import type { ReactNode } from 'react';

/** Turns links into navigation. */
export function LinkingProvider({ children }: { children: ReactNode }) {
  return children;
}
