import { picture } from '../../pictures/addresses';
import { REFERRAL_REWARD } from '../referrals';
import { linkToBrand } from './brands';
import { richText, type Entry } from './entry';
import { legalPage } from './legalPages';
import { block, metadata, part, withParts } from './parts';
import { link, step } from './programPages';

const programPage = (): Entry => ({
  id: 'program-refer-a-friend',
  contentType: 'programPage',
  fields: {
    codeId: 'referafriend',
    name: 'Refer a Friend',
    campaignId: 'campaign-refer-a-friend',
    campaignName: 'Refer a Friend',
    promotionOfferValue: REFERRAL_REWARD,
    referringUserOfferValue: REFERRAL_REWARD,
    metaProduct: metadata('Vesk'),
    blocks: [
      block.image(picture.scene('friends', 'vesk'), 'Two friends side by side'),
      block.copy(`# Give \${{promotionOfferValue}}, get \${{referringUserOfferValue}}

Good things are better shared. Invite a friend who is new to Vesk, and you both save on your next visit.`),
      part('blockListCollection', {
        internalName: 'Refer a Friend steps',
        headline: 'How it works',
        listItems: [
          step('AddPersonIcon', 'Send a friend your code or your link.'),
          step('CashIcon', 'Your friend joins Vesk and gets ${{promotionOfferValue}} off a first purchase.'),
          step('WalletIcon', 'After that purchase, ${{referringUserOfferValue}} lands in your wallet.'),
        ],
      }),
      part('blockListCollection', {
        internalName: 'Refer a Friend links',
        headline: 'Helpful links',
        listItems: [
          link('My Referrals', 'ReferralStatusScreen'),
          link('FAQ', 'ReferralFAQScreen'),
          link('Terms & Conditions', 'ReferralTermsandConditionsScreen'),
        ],
      }),
      block.footnote('Up to five referral offers in twelve months. At participating providers only.'),
      block.stickyBanner(
        part('referAFriendCTA', {
          title: 'Your referral code:',
          noCodeTitle: 'Copy or share to get your code',
          leftButtonCopy: 'Copy code',
          rightButtonCopy: 'Share link',
          limitModal: part('fadeModal', {
            title: 'You’ve reached your referral limit',
            message:
              'Thank you for spreading the word! Friends can still join with your code, but neither of you will get a referral offer for now.',
            ctaCopy: 'Continue anyway',
          }),
          shareMessage: part('shareMessage', {
            title: 'Join me on Vesk',
            message:
              'Here’s ${{promotionOfferValue}} off your first Vesk purchase. Join at {{referralURL}} or enter my code {{referralCode}} in the app.',
          }),
        }),
      ),
    ],
  },
});

const faq = (): Entry => ({
  id: 'faq-refer-a-friend',
  ...block.faq(
    'Questions about referrals',
    {
      'Who can I refer?': 'Anyone aged 18 or over who lives in the United States and is new to Vesk.',
      'When does my friend get the offer?': 'Right after joining with your code or link. It waits in their wallet.',
      'When do I get mine?':
        'Once your friend has made a first purchase within 90 days of joining, and has agreed that we reward you for it.',
      'How many friends can I refer?':
        'As many as you like. The first five in twelve months come with an offer for both of you.',
      'My friend joined without my code. Is it too late?':
        'Not within the first 30 days. Your friend can choose **Add referral code** in the wallet.',
      'What can the offer be used for?':
        'Any Vesk treatment or product, such as SEREVO® Cosmetic, at a participating provider.',
    },
    {
      codeId: 'Widescale_RF_FAQs_0508',
      summary: richText('What to know before you invite a friend.'),
      disclaimer: richText('Your provider decides whether a treatment is right for you. Terms and conditions apply.'),
      isiDisclaimer: [linkToBrand('serevo')],
    },
  ),
});

const SHARED_TERMS = `## Using an offer

An offer is valid once, at a participating provider, until the date shown in your wallet. It has no cash value and can’t be sold, transferred or combined with other offers. It does not apply to treatments that insurance or a government program pays for.

## Changes

Vesk may change or end the Refer a Friend program at any time. Offers that are already in your wallet stay valid. Void where prohibited.`;

const memberTerms = `These terms apply when you invite friends to Vesk. They add to the Vesk Terms and Conditions.

## Your offer

You receive $${REFERRAL_REWARD} off for each friend who:

- joins Vesk for the first time with your code or link,
- makes a qualifying purchase within 90 days, and
- agrees that Vesk rewards you for it.

You can earn up to five offers in twelve months.

## Sharing your code

Share your code with people you know, and tell them that you may be rewarded. Don’t post it on coupon sites or use it in advertising.

${SHARED_TERMS}`;

const friendTerms = `These terms apply when you join Vesk with a member’s referral code or link. They add to the Vesk Terms and Conditions.

## Your offer

New members who enter a code within 30 days of joining receive $${REFERRAL_REWARD} off a first purchase. You can use one code only. No offer is given once the member who referred you has reached the limit of five referrals in twelve months.

## Your privacy

With your consent, the member who referred you receives an offer after your first purchase, and so may learn that you made one. We never share your name, your provider or your treatment. You keep your own offer if you decline.

${SHARED_TERMS}`;

export const entries = (): Entry[] => [
  ...withParts(programPage()),
  ...withParts(faq()),
  legalPage('WideRF_0508_Referrer', 'Refer a Friend Terms for Members', memberTerms),
  legalPage('WideRF_0508', 'Refer a Friend Terms for Friends', friendTerms),
];
