import { useReferralLink } from '@/services/attribution/AttributionProvider';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';

/** The log tags by which one friend's steps can be followed. */
export function useFriendTags(component: string, referralCode?: string) {
  const { anonymousId } = useConsumerId();
  const [referralLink] = useReferralLink();
  return { component, referralCode, referralLink, anonymousId: anonymousId ?? 'Consumer Anonymous' };
}
