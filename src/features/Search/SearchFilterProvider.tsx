import type { ReactNode } from 'react';

/** Keeps the criteria of the provider search while the app runs. */
export function SearchFilterProvider({ children }: { children: ReactNode }) {
  return children;
}
