import { useEffect, useEffectEvent } from 'react';

import { useAnalytics } from '@/services/analytics/AnalyticsProvider';

/** Sends an event as soon as it is enabled, and again whenever what it says changes. */
export function useSegmentContentTracking(
  eventName: string,
  properties: Record<string, unknown> | undefined,
  isEnabled: boolean,
) {
  const { track } = useAnalytics();
  const send = useEffectEvent(() => void track()?.track(eventName, properties));
  // By content, so that callers may build the record while drawing.
  const content = JSON.stringify(properties);

  useEffect(() => {
    if (isEnabled) send();
  }, [isEnabled, eventName, content]);
}
