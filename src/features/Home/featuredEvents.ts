import { capitalisedLabels, memberLabels, olderLabels } from '@/features/Content/contentEvents';
import { topicsOf, type labelsOf } from '@/features/Discover/cards/cardEvents';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsErrorCodes,
  AnalyticsExplainers,
} from '@/services/analytics/vocabulary';

const { carousel, scroll, serverError } = AnalyticsActivators;
const moved = { activator: carousel, explainer: AnalyticsExplainers.loggedInFeed };

export const featuredEvents = {
  nextPressed: { action: scroll, event: olderLabels({ ...moved, extra_data: { properties: 'Right arrow' } }) },

  snapped: (labels: ReturnType<typeof labelsOf>, direction: 'Left' | 'Right') => ({
    action: scroll,
    content: topicsOf(labels),
    event: capitalisedLabels({
      ...moved,
      extra_data: { content_tag: labels.content_tag, properties: `${direction} arrow` },
    }),
  }),

  failed: {
    error_code: AnalyticsErrorCodes.HomeScreen,
    error_reason: AnalyticsErrorCodes.FeaturedSection,
    error_type: AnalyticsConstants.errorTriggerType.content,
    event: memberLabels({
      activator: serverError,
      event_type: AnalyticsConstants.eventType.content,
      explainer: AnalyticsExplainers.error.homeScreen,
    }),
    screen_name: 'HomeScreen',
    trigger_type: serverError,
  },
};
