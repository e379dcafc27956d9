import { useQuery } from '@apollo/client/react';

import { refetchAfterChange } from '@/services/graphql/refetchAfterChange';
import { useQueryLog } from '@/services/logging/useQueryLog';
import { consumerOf } from '@/services/viewer/consumerOf';

import { WALLET_2_PROFILE_QUERY } from './documents';

/** The wallet: at once where the cache has it, and always from the server too. */
export function useWalletQuery() {
  const { data, error, loading, observable } = useQuery(WALLET_2_PROFILE_QUERY, { fetchPolicy: 'cache-and-network' });
  useQueryLog(
    { loading, error },
    {
      message: 'useWallet2ProfileQueryWallet--pf-fe',
      component: 'useWalletQuery',
      friendlyMessage: 'Failed to fetch the users wallet',
    },
  );

  const profile = consumerOf(data);
  return {
    data,
    error,
    loading,
    refetchWalletQuery: () => refetchAfterChange(observable),
    profile,
    points: profile?.loyalty?.points ?? undefined,
    promotions: profile?.loyalty?.promotionsConnection?.nodes ?? [],
    giftCards: data?.viewer?.patient?.loyaltyProfile?.giftCards ?? [],
  };
}
