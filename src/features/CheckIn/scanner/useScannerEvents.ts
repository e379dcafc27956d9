import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';

export function useScannerEvents() {
  const { track } = useAnalytics();
  const { veskId } = useConsumerId();
  const about = (activator: string, explainer: string) => ({
    consumer: { vesk_id: veskId },
    event: eventLabels({ activator, explainer, user_status: AnalyticsConstants.userStatus.loggedIn }),
  });

  return {
    trackLinkAccepted() {
      track()?.elementEngaged({
        ...about(AnalyticsActivators.QrScanSuccess, AnalyticsExplainers.trackingInAppVantroScans),
        action: 'in-app Vantro Scan',
        element_type: 'in-app Scanner',
        engagement_type: 'Scan Vantro QR Code',
      });
    },
    trackCodeRefused(text: string) {
      track()?.errorTriggered({
        ...about(AnalyticsActivators.QrScanError, AnalyticsExplainers.inAppVantroError),
        error_code: 'QR Scan Error',
        error_reason: 'non-Vesk QR Code',
        text,
        trigger_type: 'Vantro Scan',
        screen_name: 'QrScannerScreen',
      });
    },
    trackPermissionAnswered(isGranted: boolean) {
      track()?.[isGranted ? 'consentApproved' : 'consentDeclined']({
        ...about(AnalyticsActivators.accessQRScanner, AnalyticsExplainers.trackingPermissions),
        consent_type: ['camera_access'],
        consent_id: 'vesk_allow_camera',
      });
    },
    trackExplainerPressed() {
      track()?.siteNavigated({
        ...about(AnalyticsActivators.clickvantroExplanation, AnalyticsExplainers.trackingInAppVantroScans),
        event_source_url: AnalyticsConstants.eventSourceUrl.viewFinderScreen,
        text: 'what is vesk vantro?',
      });
    },
  };
}
