import type { HeaderProps } from '@/components/headers/Header';
import { TierHeader } from '@/components/headers/TierHeader';
import { useConsumerTier } from '@/services/consumerTier/ConsumerTierProvider';

/** The header of articles, brands and treatment guides, in the colours of the member's tier. */
export function ContentHeader(props: HeaderProps) {
  return <TierHeader {...props} isKestrinMember={useConsumerTier().isKestrin} />;
}
