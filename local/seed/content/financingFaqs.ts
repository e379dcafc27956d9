import type { Entry } from './entry';
import { block, withParts } from './parts';

const FAQS = {
  'cherry-approved-faq': {
    'How do I use my balance?':
      'Tell your provider at checkout that you’d like to pay with Cherry. They’ll text you a link where you choose your plan and make your down payment.',
    'Do I have to use all of it?':
      'No. You can use as little as $200, and you only pay back what you use. The rest stays available until your approval expires.',
    'Will I still earn Vesk points?': 'Yes. You earn points and can redeem offers just as when you pay in full.',
    'Can I pay off my plan early?': 'At any time, and without a fee, in the Cherry Patient Portal.',
  },
  'cherry-denied-faq': {
    'Why was my application denied?':
      'Cherry has sent you a letter with the reasons for its decision. You’ll also find it in the Cherry Patient Portal.',
    'Did applying affect my credit score?': 'No. Cherry ran a soft credit check, which doesn’t affect your score.',
    'When can I apply again?': 'You may be eligible to apply again 30 days after the decision.',
  },
  'cherry-manual-review-faq': {
    'Why does my application need a review?':
      'Sometimes Cherry can’t confirm all of your details automatically, for example after a recent move or a change of name.',
    'How will I hear back?':
      'Cherry will text you within one business day. The decision also shows in your Vesk Wallet.',
    'Is there anything I need to do?': 'Not right now. If Cherry needs a document from you, they’ll get in touch.',
  },
};

export const entries = (): Entry[] =>
  Object.entries(FAQS).flatMap(([codeId, questions]) =>
    withParts({ id: codeId, ...block.faq('Frequently Asked Questions', questions, { codeId }) }),
  );
