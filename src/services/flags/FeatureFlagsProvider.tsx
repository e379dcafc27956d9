import { createContext, use, useCallback, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';

import { network } from '@/platform/network';
import { useConfig } from '@/services/config/ConfigProvider';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { logInfo } from '@/services/logging/log';

import {
  FeatureFlagsSupportedSplits,
  type FeatureFlagName,
  type FeatureFlags,
  type TargetingAttributes,
} from './featureFlags';
import { splitService } from './splitService';

export type FeatureFlagsContextValue = {
  /** The flags are evaluated, or the flag service has been given up on. */
  splitIsEnabled: boolean;
  /** The same for the flags of the known member. */
  authenticatedSplitIsEnabled: boolean;
  /** Overrides a flag by hand, until the next evaluation. */
  setFeatureFlag: (name: FeatureFlagName, enabled: boolean) => void;
  fetchFeatureFlags: (attributes?: TargetingAttributes) => void;
  /** At logout: back to the defaults, until the next visitor's flags are there. */
  resetFeatureFlags: () => void;
} & FeatureFlags;

export const FeatureFlagsContext = createContext<FeatureFlagsContextValue>({
  ...FeatureFlagsSupportedSplits,
  splitIsEnabled: false,
  authenticatedSplitIsEnabled: false,
  setFeatureFlag: () => {},
  fetchFeatureFlags: () => {},
  resetFeatureFlags: () => {},
});

export const useFeatureFlags = () => use(FeatureFlagsContext);

/** Each start evaluates several times, mostly to the same: only a change may draw the screens anew. */
const keepEqual = (next: FeatureFlags) => (held: FeatureFlags) =>
  JSON.stringify(next) === JSON.stringify(held) ? held : next;

export function useSplitService(): FeatureFlagsContextValue {
  const { sdk, events, key } = useConfig().split;
  const { anonymousId, veskId } = useConsumerId();
  const [flags, setFlags] = useState<FeatureFlags>(FeatureFlagsSupportedSplits);
  const [anonymousStepIsDone, setAnonymousStepIsDone] = useState(false);
  const [authenticatedSplitIsEnabled, setAuthenticatedSplitIsEnabled] = useState(false);
  const [reconnections, setReconnections] = useState(0);
  const resetCount = useRef(0);

  // Effects here and in other providers follow this function: a new one each time would evaluate without end.
  const fetchFeatureFlags = useCallback(
    (attributes?: TargetingAttributes) => setFlags(keepEqual(splitService.fetchFeatureFlags(attributes))),
    [],
  );

  const finishStep = useCallback(
    async (step: Promise<void>, setIsDone: (isDone: boolean) => void) => {
      const resetsBefore = resetCount.current;
      await step;
      // A logout in between: the answer belongs to the visitor before.
      if (resetCount.current !== resetsBefore) return;
      fetchFeatureFlags();
      setIsDone(true);
    },
    [fetchFeatureFlags],
  );

  useEffect(() => {
    if (!key || !anonymousId) return;
    void finishStep(splitService.initialize(sdk, events, key, anonymousId), setAnonymousStepIsDone);
  }, [sdk, events, key, anonymousId, reconnections, finishStep]);

  // Stands after the start, which has then made what the member's client comes from. The service outlives this
  // component where Android draws the app anew, and then answers at once.
  useEffect(() => {
    if (veskId) {
      void finishStep(splitService.changeDefaultClientKey(veskId, true), setAuthenticatedSplitIsEnabled);
    } else if (anonymousId && !splitService.anonymousClientReady) {
      // One that is ready stays with a new id: until the next was ready, all flags would be off.
      void finishStep(splitService.changeDefaultClientKey(anonymousId, false), setAnonymousStepIsDone);
    }
  }, [anonymousId, veskId, reconnections, finishStep]);

  function setFeatureFlag(name: FeatureFlagName, enabled: boolean) {
    setFlags((current) => ({ ...current, [name]: { ...current[name], enabled } }));
  }

  function resetFeatureFlags() {
    resetCount.current += 1;
    splitService.reset();
    fetchFeatureFlags();
    setAuthenticatedSplitIsEnabled(false);
  }

  // The client library asks twice at once, and then not for a minute.
  const startAnew = useEffectEvent(() => {
    // Flags that stand must not go for a moment: a link would open an older page.
    if (splitService.anonymousClientReady || splitService.authenticatedClientReady) return;
    resetFeatureFlags();
    setAnonymousStepIsDone(false);
    setReconnections((count) => count + 1);
  });
  useEffect(() => {
    let wasOffline = false;
    return network.subscribe(({ isConnected }) => {
      if (isConnected && wasOffline) startAnew();
      wasOffline = isConnected === false;
    });
  }, []);

  return {
    ...flags,
    splitIsEnabled: anonymousStepIsDone || authenticatedSplitIsEnabled,
    authenticatedSplitIsEnabled,
    setFeatureFlag,
    fetchFeatureFlags,
    resetFeatureFlags,
  };
}

export function FeatureFlagsProvider({ children }: { children: ReactNode }) {
  const value = useSplitService();

  useEffect(() => {
    logInfo('FeatureFlagsProvider:mounted', {
      tags: { component: 'FeatureFlagsProvider', action: 'mounted' },
    });
  }, []);

  return <FeatureFlagsContext value={value}>{children}</FeatureFlagsContext>;
}
