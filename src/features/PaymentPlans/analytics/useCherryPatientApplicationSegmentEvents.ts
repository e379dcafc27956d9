import { parseCherryActionNameForSegment, type CherryWebViewMessage } from '@/features/Financing/messages';
import { CherryTopicUIEventActions, CherryTopicUIEventTypes } from '@/features/Financing/vocabularies';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { usePaymentPlansProviderAttribution } from '@/services/attribution/AttributionProvider';

import { financingEvent } from './financingEvent';

export const ELEMENT_IDS_FINANCING = { approvedStepReturnToWalletButton: 'approvedStepReturnToWalletButton' } as const;

const { actionSource, eventType, navigationType, screens, userStatus } = AnalyticsConstants;
const { ButtonClicked, Page, Iframe } = CherryTopicUIEventTypes;
const QUESTIONS_PAGE = 'have-questions';

const source = { action_source: `cherry, ${actionSource}` };
const ownEvent = financingEvent(
  'patient financing: application engagement',
  'tracking consumers financing application',
  source,
);
const cherryEvent = financingEvent(
  AnalyticsActivators.financing.cherryApplication,
  AnalyticsExplainers.financing.cherryApplication,
  source,
);

export function useCherryPatientApplicationSegmentEvents() {
  const { track } = useAnalytics();
  const { paymentPlansProviderAttributionData: attribution } = usePaymentPlansProviderAttribution();

  function veskEventToSegmentEvent({ id }: { id: string }, extra?: { text?: string }) {
    if (id !== ELEMENT_IDS_FINANCING.approvedStepReturnToWalletButton) return;
    track()?.siteNavigated({
      event: ownEvent,
      event_source_url: screens.financingApplicationScreen,
      navigation_type: navigationType.financing,
      text: extra?.text,
    });
  }

  const trackNavigation = ({ eventSource, text }: { eventSource: string; text: string }) =>
    track()?.siteNavigated({
      event: cherryEvent,
      event_source_url: eventSource,
      navigation_type: navigationType.cherry,
      text,
    });

  const trackEnrollment = (patientId?: string) =>
    track()?.enrollmentStarted({
      consumer: { vesk_id: patientId },
      enrollment_type: eventType.financing,
      event: {
        ...cherryEvent,
        user_status: userStatus.loggedIn,
        extra_data: {
          utm_campaign: attribution.utmCampaign,
          utm_medium: attribution.utmMedium,
          utm_source: attribution.utmSource,
        },
      },
      provider: {
        ids: {
          business_id: attribution.businessId,
          location_id: attribution.locationId,
          provider_id: attribution.providerId,
        },
        name: attribution.providerName,
      },
    });

  function cherryUIEventToSegmentEvent({ type, ...message }: CherryWebViewMessage, patientId?: string) {
    const action = typeof message.action === 'string' ? message.action : undefined;

    if (type === ButtonClicked) trackNavigation(parseCherryActionNameForSegment(action));
    else if (type === Iframe && action === CherryTopicUIEventActions.Loaded) trackEnrollment(patientId);
    else if (type === Page && action === QUESTIONS_PAGE) trackNavigation({ eventSource: action, text: action });
    else if (type === Page) {
      track()?.informationCollected({
        collection_type: 'cherry',
        consumer: { vesk_id: patientId ?? '' },
        event: cherryEvent,
        information_type: action,
      });
    }
  }

  return { veskEventToSegmentEvent, cherryUIEventToSegmentEvent };
}
