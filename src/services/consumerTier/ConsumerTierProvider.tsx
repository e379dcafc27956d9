import { useApolloClient } from '@apollo/client/react';
import { createContext, use, useEffect, useRef, useState, type ReactNode } from 'react';

import { useAuth } from '@/services/auth/AuthContext';
import { graphql } from '@/services/graphql/programme';
import { consumerOf } from '@/services/viewer/consumerOf';

export const WalletRewardsConsumerTier = { Kestrin: 'KESTRIN', Member: 'MEMBER' } as const;

/** Whether this is the tier of the programme's top members. */
export const isConsumerTierKestrin = (tier?: string | null) => tier === WalletRewardsConsumerTier.Kestrin;

const CONSUMER_TIER_QUERY = graphql(`
  query consumerTierProviderQuery {
    viewer {
      profile {
        __typename
        ... on ConsumerProfile {
          loyalty {
            points {
              tier
            }
          }
        }
      }
    }
  }
`);

export type ConsumerTierContextValue = {
  tier?: string;
  isKestrin: boolean;
  refetchConsumerTier: () => void;
};

export const ConsumerTierContext = createContext<ConsumerTierContextValue | undefined>(undefined);

export function useConsumerTier() {
  const value = use(ConsumerTierContext);
  if (!value) throw new Error('useConsumerTier must be used within a ConsumerTierProvider');
  return value;
}

export function ConsumerTierProvider({ children }: { children: ReactNode }) {
  const client = useApolloClient();
  const { authIsReady } = useAuth();
  const [tier, setTier] = useState<string>();
  const refetch = useRef<() => Promise<unknown>>(undefined);

  // Not `useQuery`: clearing the cache tells no watcher, so it would keep the last member's tier after a logout.
  useEffect(() => {
    // Asked before the stored login is back, the answer would put "no viewer" into the cache for every screen.
    if (!authIsReady) return;
    const query = client.watchQuery({ query: CONSUMER_TIER_QUERY, fetchPolicy: 'cache-and-network' });
    const answers = query.subscribe((answer) => {
      if (answer.dataState === 'complete') setTier(consumerOf(answer.data)?.loyalty?.points?.tier ?? undefined);
    });
    const stopListening = client.onClearStore(async () => setTier(undefined));
    refetch.current = () => query.refetch();

    return () => {
      refetch.current = undefined;
      answers.unsubscribe();
      stopListening();
    };
  }, [client, authIsReady]);

  // A tier that can't be read stays as it was.
  const refetchConsumerTier = () => void refetch.current?.().catch(() => {});

  return (
    <ConsumerTierContext value={{ tier, isKestrin: isConsumerTierKestrin(tier), refetchConsumerTier }}>
      {children}
    </ConsumerTierContext>
  );
}
