import { createContext, use, type ReactNode } from 'react';

export const WalletRewardsConsumerTier = { Kestrin: 'KESTRIN', Member: 'MEMBER' } as const;

/** Whether this is the tier of the programme's top members. */
export const isConsumerTierKestrin = (tier?: string | null) => tier === WalletRewardsConsumerTier.Kestrin;

export interface ConsumerTierContextValue {
  tier?: string;
  isKestrin: boolean;
  refetchConsumerTier: () => void;
}

export const ConsumerTierContext = createContext<ConsumerTierContextValue>({
  isKestrin: false,
  refetchConsumerTier: () => {},
});

export const useConsumerTier = () => use(ConsumerTierContext);

export function ConsumerTierProvider({ children }: { children: ReactNode }) {
  return children;
}
