import type { ImportantSafetyInformation } from '@vesk/content/types';
import { useState } from 'react';

import {
  mapPatientPromotionToOfferOverview,
  sortPatientPromotionsByAddedDate,
  withNameableProducts,
} from '@/features/Offers/offerOverview';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { toJson } from '@/services/logging/log';
import { useLogError } from '@/services/logging/useLogError';
import { useWalletQuery } from '@/services/wallet/useWalletQuery';

/** The wallet's offers as cards. Only the first request counts as loading: a later one must not take the page away. */
export function useOfferList(isiData: ImportantSafetyInformation) {
  const { promotions, loading, error } = useWalletQuery('promotions');
  const hasNewImage = useFeatureFlags().consumer_offer_card_image_mobile.enabled;
  const [hasLoaded, setHasLoaded] = useState(false);
  if (!loading && !hasLoaded) setHasLoaded(true);

  useLogError(error, {
    message: error?.message,
    tags: {
      action: 'Navigating to offers screen active tab',
      businessFunction: 'promotions',
      domain: 'rewards',
      module: 'wallet',
      component: 'useWalletQuery',
      error: toJson(error),
    },
  });

  const offers = [...promotions]
    .sort(sortPatientPromotionsByAddedDate)
    .map((promotion, index) => mapPatientPromotionToOfferOverview(promotion, hasNewImage, index))
    .map((offer) => withNameableProducts(offer, isiData));

  return { offers, loading: loading && (!hasLoaded || offers.length === 0), error };
}
