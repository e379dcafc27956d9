import type { CheckInPromotion } from '@/features/CheckIn/documents';
import type { CheckInExtraData } from '@/features/CheckIn/useVantroSegmentEvents';
import { trackDDAction } from '@/services/logging/log';
import { useOnMount } from '@/shared/hooks/useOnMount';

import { useOfferPresented } from './useOfferPresented';
import { WonOffer } from './WonOffer';

type CheckInOfferProps = {
  promotion: CheckInPromotion;
  transitionViewedExtraData: CheckInExtraData;
  checkinDurationInMilliseconds: number;
};

export function CheckInOffer({
  promotion,
  transitionViewedExtraData,
  checkinDurationInMilliseconds,
}: CheckInOfferProps) {
  const reportPresented = useOfferPresented(transitionViewedExtraData);
  useOnMount(() => {
    reportPresented(promotion);
    trackDDAction('Vantro Offer Presented', {
      tags: {
        component: 'CheckInOffer',
        action: 'checkInComplete',
        durationInMilliseconds: checkinDurationInMilliseconds,
      },
    });
  });
  return <WonOffer promotion={promotion} />;
}
