import { picture } from '../../../pictures/addresses';
import { linkToBrand } from '../brands';
import { richText, type Entry } from '../entry';
import { image, inApp, part, withParts } from '../parts';
import { guides, type GuideBrand } from './guideTexts';

export const guideBrands = Object.keys(guides) as GuideBrand[];

const brandCard = (brand: GuideBrand) =>
  part('elementBrandCard', {
    brand: linkToBrand(brand),
    image: image(picture.product(brand), guides[brand].name),
    url: inApp(`/treatment-guide/${brand}`),
    disclaimer: 'At participating providers. Limits apply.',
    showCardText: 'true',
  });

export const cardCarousel = (headline: string, brands: GuideBrand[]) => ({
  headline: richText(headline),
  carousel: brands.map(brandCard),
  cta: part('ctaButton', { buttonCopy: 'View all brands', url: inApp('/our-brands'), forceOpenSameTab: true }),
});

export const entries = (): Entry[] =>
  [
    {
      id: 'brandCards-home',
      contentType: 'carouselCardCarousel',
      fields: {
        codeId: 'logoBrandCardCarousel',
        ...cardCarousel('## Our brands\n\nEarn points on the treatments you love.', guideBrands),
      },
    },
    {
      id: 'brandCards-page',
      contentType: 'cardCollection',
      fields: {
        codeId: 'ourBrandsPage',
        headline: richText('# Get to know our brands'),
        subhead: richText('See what each treatment does, what it costs, and how many points it earns you.'),
        cards: guideBrands.map(brandCard),
      },
    },
  ].flatMap(withParts);
