import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsErrorCodes,
  AnalyticsExplainers,
} from '@/services/analytics/vocabulary';
import { useAuth } from '@/services/auth/AuthContext';

const { eventType, errorType, errorTriggerType, navigationType, screens, userStatus } = AnalyticsConstants;

/** Reports what goes wrong on the way from a link or a scan into the app, and how the member goes on. */
export function useVantroSegmentEvents() {
  const { track } = useAnalytics();
  const { isLoggedIn } = useAuth();
  const user_status = isLoggedIn ? userStatus.loggedIn : userStatus.loggedOut;
  const screen = isLoggedIn ? screens.homeScreen : screens.getStartedScreen;

  return {
    trackGenericError(
      reason = 'deeplink error',
      text = 'Something unexpected happened',
      extraData?: Record<string, unknown>,
    ) {
      track()?.errorTriggered({
        error_code: AnalyticsErrorCodes.branchError,
        error_reason: reason,
        error_type: errorType.branch,
        event: eventLabels({
          activator: AnalyticsActivators.branchErrorHandling,
          event_type: eventType.deeplink,
          explainer: AnalyticsExplainers.error.branch,
          user_status,
          extra_data: extraData,
        }),
        screen_name: screen,
        text,
        trigger_type: errorTriggerType.serverError,
      });
    },

    trackVantroError(
      reason = 'deeplink error',
      text = 'Something unexpected happened when trying to connect to vantro',
    ) {
      track()?.errorTriggered({
        error_code: AnalyticsErrorCodes.branchError,
        error_reason: reason,
        error_type: errorType.vantro,
        event: eventLabels({
          activator: AnalyticsActivators.vantro.errorHandling,
          event_type: eventType.deeplink,
          explainer: AnalyticsExplainers.error.vantro,
          user_status,
        }),
        screen_name: screen,
        text,
        trigger_type: errorTriggerType.vantroScan,
      });
    },

    trackOkButtonPress() {
      track()?.siteNavigated({
        event: eventLabels({
          activator: AnalyticsActivators.branchGenericError,
          event_type: eventType.deeplink,
          explainer: AnalyticsExplainers.branchRetry,
          user_status,
        }),
        navigation_type: navigationType.branch,
        event_source_url: screen,
        site_type: AnalyticsConstants.siteType,
        text: 'OK',
      });
    },

    trackScanAgainButtonPress() {
      track()?.siteNavigated({
        event: eventLabels({
          activator: AnalyticsActivators.vantro.scanAgain,
          event_type: eventType.vantro,
          explainer: AnalyticsExplainers.vantro.retry,
          user_status,
        }),
        navigation_type: navigationType.vantroError,
        event_source_url: screen,
        site_type: AnalyticsConstants.siteType,
        text: isLoggedIn ? 'Scan again' : 'Log in and scan again',
      });
    },
  };
}
