import { useQuery } from '@apollo/client/react';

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
    /** Also for the screens below, when the one that asks closes before the answer. */
    refetchWalletQuery: () => observable.refetch().retain(),
    profile,
    points: profile?.loyalty?.points ?? undefined,
    promotions: profile?.loyalty?.promotionsConnection?.nodes ?? [],
    giftCards: data?.viewer?.patient?.loyaltyProfile?.giftCards ?? [],
  };
}
