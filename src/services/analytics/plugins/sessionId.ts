import type { PipelineEvent, PipelinePlugin } from '@/platform/eventPipeline/types';
import { createRandomId } from '@/platform/randomId';

/** Marks the events of one visit; away from the foreground there is none. */
export class SessionIdPlugin implements PipelinePlugin {
  type = 'enrichment' as const;
  key = 'SessionID';
  sessionId: string | undefined = createRandomId();

  setSessionId(id: string) {
    this.sessionId = id;
  }

  clearSessionId() {
    this.sessionId = undefined;
  }

  execute(event: PipelineEvent): PipelineEvent {
    if (this.sessionId && event.properties) event.properties.segment_session_id = this.sessionId;
    return event;
  }
}

export const sessionIdPlugin = new SessionIdPlugin();
