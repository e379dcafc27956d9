import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';

/** The `event` record of all that is tracked about payment plans. */
export const financingEvent = (activator: string, explainer: string, more?: Parameters<typeof eventLabels>[0]) =>
  eventLabels({ activator, explainer, event_type: AnalyticsConstants.eventType.financing, ...more });
