import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';

import { ContentfulPaymentPlansLandingPage } from './landing/ContentfulPaymentPlansLandingPage';
import { PaymentPlansLandingPage } from './landing/PaymentPlansLandingPage';

/** The landing page from the content service, or the built-in one while its flag is off. */
export function PaymentPlansLandingRoute() {
  const { payment_plans_contentful_mobile: contentPage } = useFeatureFlags();
  return contentPage.enabled ? <ContentfulPaymentPlansLandingPage /> : <PaymentPlansLandingPage />;
}
