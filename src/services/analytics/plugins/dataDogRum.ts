import type { PipelineEvent, PipelinePlugin } from '@/platform/eventPipeline/types';
import { trackDDAction } from '@/services/logging/log';

/** Shows every tracked event among the monitored actions of the session. */
export class DataDogRumPlugin implements PipelinePlugin {
  type = 'destination' as const;
  key = 'DataDogRUM';

  execute(event: PipelineEvent): PipelineEvent {
    if (event.type === 'track') {
      trackDDAction(event.event!, { tags: { event_name: event.event, properties: event.properties } });
    }
    return event;
  }
}
