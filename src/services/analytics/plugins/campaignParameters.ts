import type { PipelineEvent, PipelinePlugin } from '@/platform/eventPipeline/types';

export type UTMParams = {
  campaign: string;
  source: string;
  medium: string;
  content: string;
};

/** Writes the campaign of the link that opened the app into every event of that visit. */
export class UTMTrackingPlugin implements PipelinePlugin {
  type = 'enrichment' as const;
  key = 'UTMTrackingPlugin';
  _utmParams: UTMParams | undefined;

  addUTMParams(params: UTMParams) {
    this._utmParams = params;
  }

  clearUTMParams() {
    this._utmParams = undefined;
  }

  execute(event: PipelineEvent): PipelineEvent {
    if (!this._utmParams) return event;
    const { campaign, source, medium, content } = this._utmParams;
    if (event.context) event.context.campaign = { name: campaign, source, medium, content };
    if (event.properties) {
      Object.assign(event.properties, {
        utm_source: source,
        utm_medium: medium,
        utm_campaign: campaign,
        utm_content: content,
      });
    }
    return event;
  }
}

export const utmTrackingPlugin = new UTMTrackingPlugin();
