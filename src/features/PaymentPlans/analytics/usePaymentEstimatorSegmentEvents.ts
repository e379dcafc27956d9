import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators } from '@/services/analytics/vocabulary';

import { financingEvent } from './financingEvent';

export function usePaymentEstimatorSegmentEvents() {
  const { track } = useAnalytics();

  const engage = (action: string, elementType: string, explainer: string) =>
    track()?.elementEngaged({
      action,
      element_type: elementType,
      event: financingEvent(AnalyticsActivators.financing.paymentEstimator, explainer),
    });

  return {
    trackAmountEstimated: () =>
      engage('user enters loan amount', 'loan amount', 'tracking amount input in payment estimator'),
    trackPlanDurationChange: () =>
      engage('button click', 'button', 'tracking plan length selection in payment estimator'),
  };
}
