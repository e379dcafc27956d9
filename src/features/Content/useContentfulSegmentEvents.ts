import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsErrorCodes,
  AnalyticsExplainers,
} from '@/services/analytics/vocabulary';

const { campaign, errorReason, eventType, programPage, userStatus } = AnalyticsConstants;

type PageEvent = {
  campaignName?: string;
  campaignId?: string;
  product?: string;
  contentType?: string;
  activator: string;
  explainer: string;
};

const contentOf = ({ campaignId, campaignName, product, contentType = programPage }: PageEvent) => ({
  content_campaign_id: campaignId,
  content_campaign_name: campaignName,
  content_product: product,
  content_type: contentType,
});

const labelsOf = ({ activator, explainer }: Pick<PageEvent, 'activator' | 'explainer'>, event_type?: string) =>
  eventLabels({ activator, explainer, event_type, user_status: userStatus.loggedIn });

/** The events of program pages and of the elements on them. */
export function useContentfulSegmentEvents() {
  const { track } = useAnalytics();

  return {
    trackContentViewedProgramPage: (event: Omit<PageEvent, 'contentType'> & { memberId: string }) =>
      void track()?.contentViewed({
        campaign: { campaign_name: event.campaignName, campaign_id: event.campaignId },
        consumer: { vesk_id: event.memberId },
        content: contentOf(event),
        event: labelsOf(event),
      }),

    trackContentfulElementEngaged: (event: PageEvent & { action: string; elementType?: string }) =>
      void track()?.elementEngaged({
        action: event.action,
        content: contentOf(event),
        event: labelsOf(event, eventType.contentEngagement),
        engagement_type: AnalyticsActivators.tapped,
        element_type: event.elementType,
      }),

    trackContentfulSiteNavigated: (event: PageEvent & { text?: string; eventSourceUrl: string }) =>
      void track()?.siteNavigated({
        content: contentOf(event),
        event: labelsOf(event, eventType.contentEngagement),
        event_source_url: event.eventSourceUrl,
        text: event.text,
      }),

    trackContentfulContentErrorOnPage: (event: { activator: string; text: string; screenName: string }) =>
      void track()?.errorTriggered({
        error_code: AnalyticsErrorCodes.contentful,
        error_reason: errorReason.contentfulError,
        error_type: campaign.contentful,
        event: labelsOf({ ...event, explainer: AnalyticsExplainers.contentfulContentError }, eventType.content),
        text: event.text,
        trigger_type: campaign.contentful,
        screen_name: event.screenName,
      }),
  };
}
