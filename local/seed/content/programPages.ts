import { picture } from '../../pictures/addresses';
import { linkToBrand } from './brands';
import { richText, type Entry } from './entry';
import { block, button, inApp, metadata, part, withParts } from './parts';

export const step = (Icon: string, richCopy: unknown) => part('iconWithCopy', { Icon, richCopy });
export const link = (copy: string, target: string, linkParams?: object) =>
  part('linkWithCopy', { internalName: `Link: ${copy}`, copy, richCopy: richText(copy), link: target, linkParams });

/** Has every kind of block that a program page can hold. */
export const entries = (): Entry[] =>
  withParts({
    id: 'program-sample',
    contentType: 'programPage',
    fields: {
      codeId: 'sample-program',
      name: 'Serevo Day',
      headline: 'One day, twice the reward',
      campaignId: 'campaign-serevo-day',
      campaignName: 'Serevo Day',
      promotionOfferValue: 50,
      referringUserOfferValue: 25,
      brand: linkToBrand('serevo'),
      metaProduct: metadata('Serevo'),
      blocks: [
        block.image(picture.scene('friends', 'serevo'), 'Two friends side by side'),
        block.copy(`# Save \${{promotionOfferValue}} on Serevo Day

Book SEREVO® Cosmetic with a participating provider, and bring a friend along. [See how points work](https://www.vesk.example/documents/Points-and-Earning.html).`),
        part('blockAnnouncement', {
          headline: 'For a short time',
          chip: 'Get ${{referringUserOfferValue}}',
          chipColor: '#9A6B5E',
          copy: 'You get ${{referringUserOfferValue}} off your next visit when your friend has had her first treatment.',
        }),
        part('blockListCollection', {
          internalName: 'Serevo Day steps',
          headline: 'How to get your ${{promotionOfferValue}}',
          listItems: [
            step('CalendarOutlineIcon', 'Book a visit with a participating provider.'),
            step('QRCodeIcon', richText('Check in with the app **when you arrive**.')),
            step('DollarIcon', 'Your provider takes ${{promotionOfferValue}} off the bill.'),
          ],
        }),
        block.image(picture.scene('consultation', 'serevo'), 'A provider talks with a patient', 'Models.'),
        part('blockListCollection', {
          internalName: 'Serevo Day links',
          headline: 'Helpful links',
          listItems: [
            link('Read about double points', 'ArticleScreen', { slug: 'double-points' }),
            link('Meet our brands', inApp('/our-brands')),
          ],
        }),
        block.footnote(
          'One offer for each member, at participating providers only. Can’t be combined with other offers.',
        ),
        block.stickyBanner(button('Find a provider', inApp('/search'), 'SearchOutline')),
      ],
    },
  });
