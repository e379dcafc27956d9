import { picture } from '../../pictures/addresses';
import { richText, type Entry } from './entry';
import { block, metadata, part, withParts } from './parts';

const step = (Icon: string, copy: string) => part('iconWithCopy', { Icon, richCopy: richText(copy) });

const callToAction = part('paymentPlansCTA', {
  loggedOutTitle: 'Ready to pay over time?',
  loggedOutSubtitle: 'Join Vesk or log in to apply.',
  loggedOutButtonCopy: 'Get started',
  notStartedTitle: 'See how much you qualify for',
  notStartedSubtitle: 'Applying won’t impact your credit score.',
  notStartedButtonCopy: 'Apply now',
  inProgressTitle: 'Pick up where you left off',
  inProgressButtonCopy: 'Continue application',
  hasApplicationTitle: 'You’ve already applied',
  hasApplicationSubtitle: 'Your application’s status is in your Vesk Wallet.',
  hasApplicationButtonCopy: 'Go to your wallet',
});

export const entries = (): Entry[] =>
  withParts({
    id: 'program-payment-plans',
    contentType: 'programPage',
    fields: {
      codeId: 'paymentplans',
      name: 'Payment Plans',
      campaignId: 'campaign-payment-plans',
      campaignName: 'Payment Plans',
      metaProduct: metadata('Vesk'),
      blocks: [
        block.image(picture.scene('payment'), 'Paying for a treatment over time'),
        block.copy(`# Your treatment, on your schedule

Split the cost of your next visit into monthly payments with Cherry. Plans run from 3 to 24 months, start as low as 0% APR, and earn you Vesk points as usual.`),
        part('blockListCollection', {
          internalName: 'Payment Plans steps',
          headline: 'How it works',
          listItems: [
            step('CheckIcon', '**Apply in minutes.** A soft credit check shows how much you’re approved for.'),
            step('ChatIcon', '**Book a consultation** with a provider who accepts payment plans.'),
            step('DollarIcon', '**Choose your plan at checkout,** and make your first payment.'),
          ],
        }),
        part('blockListCollection', {
          internalName: 'Payment Plans links',
          headline: 'Helpful links',
          listItems: [
            part('linkWithCopy', {
              internalName: 'Link: Payment Plans FAQ',
              richCopy: richText('Frequently Asked Questions'),
              link: 'ArticleScreen',
              linkParams: { slug: 'patient-financing-faq' },
            }),
          ],
        }),
        block.footnote(
          '0% APR and other promotional rates are subject to eligibility. Exact terms and APR depend on credit score and other factors. A down payment is due at the time of purchase.',
        ),
        block.stickyBanner(callToAction),
      ],
    },
  });
