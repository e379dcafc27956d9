import type { PipelinePlugin } from '@/platform/eventPipeline/types';
import { redact } from '@/services/linking/redact';

/** Keeps reset tokens and phone numbers in addresses out of every event, also out of the pipeline's own. */
export const redactionPlugin: PipelinePlugin = {
  type: 'enrichment',
  key: 'Redaction',
  execute(event) {
    event.properties = redact(event.properties);
    return event;
  },
};
