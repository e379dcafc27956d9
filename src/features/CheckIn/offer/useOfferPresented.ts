import type { CheckInPromotion } from '@/features/CheckIn/documents';
import { useVantroSegmentEvents, type CheckInExtraData } from '@/features/CheckIn/useVantroSegmentEvents';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useLinking } from '@/services/linking/LinkingContext';

/** Reports an offer as shown, and before it the login that it has led to. */
export function useOfferPresented(extraData: CheckInExtraData) {
  const { veskId } = useConsumerId();
  const { shouldDeferLoginSucceededEvent, resetLinking } = useLinking();
  const { trackDeferredLoginSucceeded, trackOfferPresentedEvent } = useVantroSegmentEvents();

  return (promotion: CheckInPromotion) => {
    if (shouldDeferLoginSucceededEvent) {
      trackDeferredLoginSucceeded(promotion);
      resetLinking();
    }
    trackOfferPresentedEvent(veskId, promotion, extraData);
  };
}
