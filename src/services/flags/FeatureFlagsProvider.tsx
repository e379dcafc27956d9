import { createContext, use, type ReactNode } from 'react';

import {
  FeatureFlagsSupportedSplits,
  type FeatureFlagName,
  type FeatureFlags,
  type TargetingAttributes,
} from './featureFlags';

export interface FeatureFlagsContextValue extends FeatureFlags {
  /** The flags are evaluated, or the flag service has been given up on. */
  splitIsEnabled: boolean;
  /** The same for the flags of the known member. */
  authenticatedSplitIsEnabled: boolean;
  /** Overrides a flag by hand, until the next evaluation. */
  setFeatureFlag: (name: FeatureFlagName, enabled: boolean) => void;
  fetchFeatureFlags: (attributes?: TargetingAttributes) => void;
  resetFeatureFlags: () => void;
}

export const FeatureFlagsContext = createContext<FeatureFlagsContextValue>({
  ...FeatureFlagsSupportedSplits,
  splitIsEnabled: false,
  authenticatedSplitIsEnabled: false,
  setFeatureFlag: () => {},
  fetchFeatureFlags: () => {},
  resetFeatureFlags: () => {},
});

export const useFeatureFlags = () => use(FeatureFlagsContext);

export function FeatureFlagsProvider({ children }: { children: ReactNode }) {
  return children;
}
