import { createEventPipelineClient } from '@/platform/eventPipeline';
import type { EventPipelineClient, EventPipelineSettings } from '@/platform/eventPipeline/types';

import type { AnalyticsEventProperties } from './eventProperties';
import { trackingPlan, type TrackingPlanMethod } from './trackingPlan';

/** The event pipeline's client with one method for each event of the tracking plan. */
export type TrackingPlanClient = EventPipelineClient &
  Record<TrackingPlanMethod, (properties?: AnalyticsEventProperties) => Promise<void>>;

export function extendSegmentClient(client: EventPipelineClient): TrackingPlanClient {
  const methods = Object.entries(trackingPlan).map(([method, event]) => [
    method,
    (properties?: AnalyticsEventProperties) => client.track(event, properties as Record<string, unknown>),
  ]);
  return Object.assign(client, Object.fromEntries(methods));
}

export const createClient = (settings: EventPipelineSettings) =>
  extendSegmentClient(createEventPipelineClient(settings));
