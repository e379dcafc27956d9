import type { ReactNode } from 'react';

export function AuthedFeatureFlagsArgumentsProvider({ children }: { children: ReactNode }) {
  return children;
}
