import { useQuery } from '@apollo/client/react';

import { GIFT_CARDS_QUERY } from './documents';

export function useGiftCards() {
  const { data, loading, error } = useQuery(GIFT_CARDS_QUERY, { fetchPolicy: 'network-only' });
  return [data?.viewer?.patient?.loyaltyProfile?.giftCards ?? [], loading, error] as const;
}
