import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';

import { financingEvent } from './financingEvent';

const { walletScreen } = AnalyticsConstants.screens;
const FINANCING_TAB = `${walletScreen} - Financing Tab`;

const eventOf = (kind: 'walletEngagement' | 'paymentEstimator') =>
  financingEvent(AnalyticsActivators.financing[kind], AnalyticsExplainers.financing[kind]);

export function useFinancingWalletSegmentEvents() {
  const { track } = useAnalytics();

  const trackEngagement = (text: string, url: string, source: string) =>
    track()?.siteNavigated({
      event: eventOf('walletEngagement'),
      event_source_url: source,
      navigation_type: 'wallet 2',
      text,
      url,
    });

  return {
    trackFinancingTabSelected: () => trackEngagement('financing', FINANCING_TAB, walletScreen),
    trackWalletCTAClicked: (text: string, url: string) => trackEngagement(text, url, FINANCING_TAB),
    trackWalletEstimatorCTAClicked: () =>
      track()?.siteNavigated({
        event: eventOf('paymentEstimator'),
        event_source_url: FINANCING_TAB,
        navigation_type: AnalyticsConstants.navigationType.financing,
        text: 'Open Payment Estimator',
      }),
  };
}
