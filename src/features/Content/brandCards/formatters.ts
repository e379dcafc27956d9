import type { RichTextNode } from '@vesk/content/types';

import type { BrandFields, ButtonFields } from '@/features/Content/entries';
import { contentTypeOf, type ContentEntry, type Linked } from '@/services/content/contentEntry';
import type { ImageFields } from '@/services/content/media';

export type ElementBrandCard = ContentEntry<{
  url?: string;
  brand?: Linked<BrandFields>;
  image?: Linked<ImageFields>;
  disclaimer?: string;
}>;

export type CardCarouselFields = {
  headline?: RichTextNode;
  carousel?: ElementBrandCard[];
  cta?: Linked<ButtonFields>;
};

export const isImageWithDisclaimer = (image: ImageFields) => 'disclaimer' in image;

export function formatCmsImage(image: ImageFields = {}) {
  const src = image.cloudinaryImage?.[0]?.secure_url;
  if (!src) return undefined;
  const { alt, disclaimer, disclaimerTextColor } = image;
  return { src, alt: alt ?? undefined, ...(isImageWithDisclaimer(image) && { disclaimer, disclaimerTextColor }) };
}

export const formatCarouselBrand = ({
  codeId,
  fullBrandName,
  treatmentPoints,
  treatmentPointsMeasurement,
}: BrandFields = {}) => ({
  codeId,
  fullBrandName,
  treatmentPoints,
  treatmentPointsMeasurement,
});

export const formatCarouselBrandCard = (cards?: ElementBrandCard[]) =>
  cards?.map(({ fields: { url, brand, image } }) => ({
    url,
    brand: formatCarouselBrand(brand?.fields),
    image: formatCmsImage(image?.fields),
  }));

export type BrandCard = NonNullable<ReturnType<typeof formatCarouselBrandCard>>[number];

export function mapToCmsButton(entry?: Linked<ButtonFields>) {
  const { buttonCopy, copy, url, forceOpenSameTab, buttonIcon, iconPosition } = entry?.fields ?? {};
  const kind = contentTypeOf(entry);
  if (kind === 'ctaButton') return { type: 'linkButton', buttonCopy, url, forceOpenSameTab };
  if (kind === 'buttonWithIcon') return { type: 'linkButton', buttonCopy: copy, url, icon: buttonIcon, iconPosition };
  return undefined;
}

export const formatCardCarouselProps = ({ headline, carousel, cta }: CardCarouselFields = {}) => ({
  headline,
  carousel: formatCarouselBrandCard(carousel),
  cta: mapToCmsButton(cta),
});
