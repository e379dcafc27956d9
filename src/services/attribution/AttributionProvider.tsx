import type { ReactNode } from 'react';

/** Keeps what links tell about where a member came from. */
export function AttributionProvider({ children }: { children: ReactNode }) {
  return children;
}
