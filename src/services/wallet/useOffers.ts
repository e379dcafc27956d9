import { useQuery } from '@apollo/client/react';

import { QUICK_PAUSES } from '@/services/connectivity/askAgain';
import { useTryAgain } from '@/services/connectivity/useTryAgain';
import { useFetchPolicy } from '@/services/graphql/askAhead';
import { consumerOf } from '@/services/viewer/consumerOf';

import { PROMOTIONS_QUERY } from './documents';

/** The member's offers, in the paged list and in the older one. */
export function useOffers() {
  const fetchPolicy = useFetchPolicy(PROMOTIONS_QUERY, 'network-only');
  const { data, loading, error, refetch } = useQuery(PROMOTIONS_QUERY, { fetchPolicy });
  useTryAgain(Boolean(error), refetch, QUICK_PAUSES);
  const loyalty = consumerOf(data)?.loyalty;
  const promotions = loyalty?.promotionsConnection?.nodes ?? [];
  const oldPromotions = loyalty?.promotions ?? [];

  return { oldPromotions, promotions, offersCount: promotions.length || oldPromotions.length, loading, error };
}
