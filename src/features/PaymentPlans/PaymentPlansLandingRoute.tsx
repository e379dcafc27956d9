import { PlaceholderScreen } from '@/components/placeholder/PlaceholderScreen';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';

/** The landing page from the content service, or the built-in one while its flag is off. */
export function PaymentPlansLandingRoute() {
  const { payment_plans_contentful_mobile: contentPage } = useFeatureFlags();
  return (
    <PlaceholderScreen name={contentPage.enabled ? 'ContentfulPaymentPlansLandingPage' : 'PaymentPlansLandingPage'} />
  );
}
