import { memberLabels } from '@/features/Content/contentEvents';
import { GUIDE_BLOCK_EXPLAINER } from '@/features/Content/guideEvents';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';

const { contentType, eventType } = AnalyticsConstants;

const drawers = {
  ISI: { element_type: 'ISI', explainer: 'Tracking user engagement with ISI', event_type: eventType.isiEngagement },
  FAQ: { element_type: 'Block > FAQ', explainer: GUIDE_BLOCK_EXPLAINER, event_type: eventType.contentEngagement },
};

export function drawerChanged(drawer: keyof typeof drawers, isOpened: boolean, content_product?: string) {
  const { element_type, ...labels } = drawers[drawer];
  return {
    action: `Click ${isOpened ? 'Open' : 'Close'} ${drawer} Drawer`,
    element_type,
    engagement_type: `Click ${drawer} Drawer`,
    content: { content_product },
    event: eventLabels({
      ...labels,
      activator: `${drawer} Drawer`,
      extra_data: { event_source_url: 'ContentfulTreatmentGuideScreen' },
    }),
  };
}

export function pageEvents(slug: string, content_product: string | undefined, vesk_id: string | undefined) {
  const page = {
    consumer: { vesk_id },
    content: { content_product, content_type: contentType.treatmentGuide, content_slug: slug },
  };
  return {
    viewed: {
      ...page,
      event: memberLabels({
        activator: AnalyticsActivators.treatmentGuideViewed,
        event_type: eventType.pageView,
        explainer: AnalyticsExplainers.articlePageViewed,
      }),
    },
    scrolled: (percent_scrolled: number) => ({
      ...page,
      event: memberLabels({
        activator: AnalyticsActivators.pageScroll,
        event_type: eventType.pageEngagement,
        explainer: AnalyticsExplainers.articlePageScrolled,
        page_type: contentType.treatmentGuide,
        slug,
        percent_scrolled,
      }),
    }),
  };
}
