import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsExplainers,
  AnalyticsPushNotificationsEvents,
} from '@/services/analytics/vocabulary';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { toJson } from '@/services/logging/log';

type Member = {
  consumerTier?: string | null;
  availableBalance?: number | null;
};

const labels = (activator: string, explainer: string) =>
  eventLabels({ activator, explainer, user_status: AnalyticsConstants.userStatus.loggedIn });

export function useWalletSegmentEvents({ consumerTier, availableBalance }: Member = {}) {
  const { track } = useAnalytics();
  const { veskId } = useConsumerId();

  const pushConsent = {
    consent_type: ['vesk_accepted_push_offers'],
    event: labels(AnalyticsActivators.pushPrimer, AnalyticsExplainers.trackingPushOptIn),
    consumer: { vesk_id: veskId },
  };

  return {
    pointCardPressTrack: () =>
      track()?.elementEngaged({
        action: 'clicks on Wallet points entrypoint',
        engagement_type: 'entrypoint click',
        element_type: 'wallet points card',
        event: {
          activator: 'entry point click into Wallet points section',
          event_type: 'view section',
          explainer: 'indicates user intends to view details about points',
          extra_data: { consumer_tier: consumerTier?.toLowerCase(), point_balance: availableBalance },
          user_status: 'logged in',
          user_type: AnalyticsConstants.userType,
        },
      }),
    trackScanPressed: () =>
      track()?.siteNavigated({
        event: labels(AnalyticsActivators.QrScannerButton, AnalyticsExplainers.trackingInAppVantroScans),
        text: 'scan vantro',
        event_source_url: AnalyticsConstants.eventSourceUrl.wallet,
        navigation_type: AnalyticsConstants.navigationType.vantro,
      }),
    trackWalletFailed: (error: Error) =>
      track()?.errorTriggered({
        error_code: 'WalletScreen',
        error_reason: toJson(error),
        error_type: 'WALLET_2_PROFILE_QUERY',
        event: labels(AnalyticsActivators.wallet, AnalyticsExplainers.wallet.error),
        screen_name: 'WalletScreen ',
        trigger_type: 'server',
      }),
    trackPrimerViewed: () =>
      track()?.transitionViewed({
        consent_type: ['push notifications'],
        event: labels(AnalyticsActivators.pushPrimerWallet, AnalyticsExplainers.pushPrimerEngagement),
        tactic_summary: "don't miss out on savings",
        transition_type: AnalyticsPushNotificationsEvents.tacticSummary.bottomTray,
        viewType: AnalyticsConstants.viewType.wallet,
      }),
    trackPrimerAllowed: () => track()?.consentApproved(pushConsent),
    trackPrimerDeclined: () => track()?.consentDeclined(pushConsent),
  };
}
