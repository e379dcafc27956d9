import type { ComponentType } from 'react';

import { BottomStickyBannerContainer } from '@/components/banners/BottomStickyBannerContainer';
import { ElementPaymentPlansCTA } from '@/features/PaymentPlans/landing/ElementPaymentPlansCTA';
import { ElementReferAFriendCTA } from '@/features/ReferAFriend/sharing/ElementReferAFriendCTA';
import { contentTypeOf, type ContentEntry, type Linked } from '@/services/content/contentEntry';

import { ElementTreatmentGuideStickyCTA } from './ElementTreatmentGuideStickyCTA';
import type { StickyElementProps } from './stickyElement';

/** By content type. */
const elements: Record<string, ComponentType<StickyElementProps>> = {
  buttonWithIcon: ElementTreatmentGuideStickyCTA,
  referAFriendCTA: ElementReferAFriendCTA,
  paymentPlansCTA: ElementPaymentPlansCTA,
};

export type StickyBannerEntry = Linked<{ ctaElement?: ContentEntry[] }>;

type BannerProps = Omit<StickyElementProps, 'blockContent'> & { blockContent?: StickyBannerEntry };

/** Only the first of the banner's elements counts. */
export function BlockBottomStickyBanner({ blockContent, ...page }: BannerProps) {
  const element = blockContent?.fields?.ctaElement?.[0];
  const Element = elements[contentTypeOf(element)];
  return (
    <BottomStickyBannerContainer>
      {element && Element && <Element blockContent={element} {...page} />}
    </BottomStickyBannerContainer>
  );
}
