import { picture } from '../../pictures/addresses';
import { richText, type Entry } from './entry';
import { image, metadata, part, withParts } from './parts';

const cards = [
  {
    campaignName: 'Refer a Friend',
    eyebrow: 'REFER A FRIEND',
    headline: 'Good things are better shared',
    subheadline: 'Invite a friend to Vesk, and you both save on a treatment.',
    badge: 'Give $50, get $50',
    scene: 'friends',
    cardDestination: 'ReferAFriendNavigator',
  },
  {
    campaignName: 'Payment Plans',
    eyebrow: 'PAYMENT PLANS',
    headline: 'Treat now, pay over time',
    subheadline: 'See your options without affecting your credit score.',
    scene: 'payment',
    cardDestination: 'PaymentPlansLandingPage',
  },
  {
    campaignName: 'Vantro Rewards',
    headline: 'A surprise at every check-in',
    subheadline: 'Scan the code at your provider’s front desk.',
    badge: 'Scan now',
    scene: 'gift',
    cardDestination: 'QrScannerScreen',
  },
] as const;

export const entries = (): Entry[] =>
  withParts({
    id: 'actionCards-home',
    contentType: 'blockActionCardCollection',
    fields: {
      codeId: 'homescreen-actioncardSection',
      actionCardListItems: cards.map(({ headline, subheadline, scene, ...card }) =>
        part('elementActionCard', {
          ...card,
          campaignId: `campaign-${scene}`,
          headline: richText(headline),
          subheadline: richText(subheadline),
          image: image(picture.scene(scene), ''),
          metaProduct: metadata('Vesk'),
        }),
      ),
    },
  });
