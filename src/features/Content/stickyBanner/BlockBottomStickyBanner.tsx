import { use } from 'react';

import { BottomStickyBannerContainer } from '@/components/banners/BottomStickyBannerContainer';
import { contentTypeOf, type ContentEntry, type Linked } from '@/services/content/contentEntry';

import { ElementTreatmentGuideStickyCTA } from './ElementTreatmentGuideStickyCTA';
import type { StickyElementProps } from './stickyElement';
import { StickyElementsContext } from './StickyElementsContext';

export type StickyBannerEntry = Linked<{ ctaElement?: ContentEntry[] }>;

type BannerProps = Omit<StickyElementProps, 'blockContent'> & { blockContent?: StickyBannerEntry };

/** Only the first of the banner's elements counts. */
export function BlockBottomStickyBanner({ blockContent, ...page }: BannerProps) {
  const element = blockContent?.fields?.ctaElement?.[0];
  const contentType = contentTypeOf(element);
  const handedIn = use(StickyElementsContext)[contentType];
  const Element = contentType === 'buttonWithIcon' ? ElementTreatmentGuideStickyCTA : handedIn;
  return (
    <BottomStickyBannerContainer>
      {element && Element && <Element blockContent={element} {...page} />}
    </BottomStickyBannerContainer>
  );
}
