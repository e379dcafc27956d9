import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';

const { screens, userStatus } = AnalyticsConstants;

export function usePasswordEvents() {
  const { track } = useAnalytics();
  const { veskId } = useConsumerId();

  return {
    trackSubmitted: () =>
      track()?.siteNavigated({
        event: eventLabels({
          activator: AnalyticsActivators.settings.changePasswordFlow.continueButton,
          explainer: AnalyticsExplainers.settings.changePassword,
          event_type: AnalyticsConstants.eventType.authentication,
          user_status: userStatus.loggedIn,
        }),
        event_source_url: screens.changePasswordScreen,
        navigation_type: AnalyticsConstants.navigationType.profile,
        site_type: AnalyticsConstants.siteType,
        text: 'Please re-enter your new password',
        url: screens.settingsScreen,
      }),

    trackUpdated: () =>
      track()?.passwordUpdated({
        event: eventLabels({
          activator: AnalyticsActivators.consumer,
          explainer: AnalyticsExplainers.passwordUpdate,
          user_status: userStatus.loggedIn,
          event_step: '2',
        }),
        password_type: AnalyticsConstants.userType,
        update_type: 'password reset',
        consumer: { vesk_id: veskId },
      }),
  };
}
