import { picture } from '../../../pictures/addresses';
import type { Concern } from '../../../pictures/subjects';
import { richText } from '../entry';
import { block, image, inApp, part, PATIENT_DISCLAIMER } from '../parts';
import type { ArticleSeed } from './article';

const findProvider = () => block.ctaBanner('Find a provider near you', inApp('/search'), 'pin', 'SearchOutline');

const patient = (name: string, description: string, areas: Record<string, Concern>) =>
  part('beforeAndAfterPatient', {
    patientDescription: richText(`### ${name}\n\n${description}`),
    avatarImage: image(picture.beforeAndAfter('skin', name).after, name),
    concernAreas: Object.entries(areas).map(([label, concern]) =>
      part('beforeAndAfterConcernArea', {
        label,
        beforeImage: image(picture.beforeAndAfter(concern, name).before, `${name} before treatment: ${label}`),
        afterImage: image(picture.beforeAndAfter(concern, name).after, `${name} after treatment: ${label}`),
      }),
    ),
  });

/** The long articles. The first has every kind of block; other screens open several of them by their slugs. */
export const longArticles = (): ArticleSeed[] => [
  {
    slug: 'first-serevo-visit',
    breadcrumb: 'First Visits',
    headline: 'Your First SEREVO® Cosmetic Visit, Minute by Minute',
    scene: 'consultation',
    brands: ['serevo'],
    concernArea: 'Frown lines',
    blocks: [
      'Most first visits are over in half an hour, and most of that is talking. Here is what happens, and what to ask. Before you book, please read the [safety information](/article/first-serevo-visit#serevo).',
      `## It starts with a conversation

Your provider asks what you would like to change, and watches how your face moves as you frown and smile. Bring along:

- a list of the medicines and supplements you take
- the dates of any earlier treatments
- your questions, however small`,
      block.image(picture.room('Aurora Aesthetics', 'treatment'), 'A bright treatment room'),
      `## Ten minutes in the chair

The treatment is a few small injections that many people describe as a pinch. You can go back to your day right after. The [Medication Guide](serevoMedicationGuide) tells you what to watch for.`,
      block.video(picture.scene('mirror', 'serevo'), 'What to expect on the day', 'Model, not an actual patient.'),
      part('blockBeforeAndAfter', {
        headlineRichText: richText('## See the difference'),
        patient: [
          patient('Maya', 'Treated for frown lines and crow’s feet. Photos before and at day 30.', {
            'Frown lines': 'lines',
            'Crow’s feet': 'skin',
          }),
          patient('Renee', 'Treated for forehead lines. Photos before and at day 30.', { Forehead: 'lines' }),
        ],
        disclaimerText: richText(PATIENT_DISCLAIMER),
        copy: richText('You may begin to notice a change in one or two days, with full results in 30 days.*'),
        footnote: [block.footnote('*In adults with moderate to severe lines.')],
      }),
      block.faq('Questions we often hear', {
        'Will I still look like myself?':
          'Yes. The aim is to soften lines while your face goes on showing what you feel.',
        'How long does it last?': 'Up to four months for most people. Your provider will suggest when to come back.',
        'Do I earn points?':
          'You earn 200 points for each treatment that your provider records under your phone number.',
      }),
      findProvider(),
      block.footnote('Only a licensed provider can decide whether a treatment is right for you.'),
    ],
  },
  {
    slug: 'lips',
    breadcrumb: 'Face',
    headline: 'Lines or Volume? How to Tell What Your Face Is Asking For',
    scene: 'lips',
    brands: ['serevo', 'ondira'],
    concernArea: 'Lips',
    blocks: [
      'Two kinds of injection are often taken for one. One relaxes the muscles that fold the skin, the other adds volume where it has faded.',
      `## Try the mirror test

Lines that appear when you frown come from movement, which SEREVO® Cosmetic treats. Lips or cheeks that look flatter at rest have lost volume, which ONDIRA® fillers restore.`,
      `## Go slowly

A good provider starts with less and sees you again in two weeks. We have collected [your questions about lips](${inApp('/article/lips-faq#top')}).`,
      findProvider(),
    ],
  },
  {
    slug: 'vesk-vantro',
    breadcrumb: 'Vesk Rewards',
    headline: 'Check In, Get a Surprise: Meet Vantro Rewards',
    scene: 'gift',
    fields: {
      hero: block.video(
        picture.scene('gift', 'vesk'),
        'How Vantro Rewards work',
        'Offers vary, and are not guaranteed.',
      ),
    },
    blocks: [
      'Your next visit could start with a little extra. Participating providers have a Vesk code at the front desk, and each scan is a chance at savings or bonus points.',
      `## How it works

1. Open your wallet and tap the scanner.
2. Point your camera at the code.
3. If you get an offer, it waits in your wallet for that day’s visit.`,
      findProvider(),
    ],
  },
  {
    slug: 'fuller-lashes',
    breadcrumb: 'Eyes',
    headline: 'Sixteen Weeks to Longer, Fuller Lashes',
    scene: 'eye',
    brands: ['velistra'],
    concernArea: 'Lashes',
    blocks: [
      'Lashes thin with age, like all hair. VELISTRA® is a prescription serum that helps them grow longer, thicker, and darker.',
      `## One stroke each night

Draw the applicator along the base of your upper lashes, with a new one for each eye. Most people see length first, at about four weeks.`,
      block.ctaBanner('Find VELISTRA® near you', inApp('/search?telehealth-providers=true'), 'pin', 'SearchOutline'),
      'If you stop, your lashes slowly return to how they were. Please read the full [Prescribing Information](velistraPrescribingLink).',
    ],
  },
  {
    slug: 'double-points',
    breadcrumb: 'Vesk Rewards',
    headline: 'Double Points Are Back',
    scene: 'rewards',
    blocks: [
      'For a limited time, every qualifying treatment earns twice the usual points. There is nothing to activate.',
      `## Three things to know

- Your provider records the treatment under your phone number.
- The extra points arrive within 48 hours.
- Every 100 points are worth $10 off a later treatment.`,
      block.ctaBanner('See your points', inApp('/account/wallet'), 'star', 'ChevronRight'),
    ],
  },
  {
    slug: 'kestrin-benefits',
    breadcrumb: 'Vesk Rewards',
    headline: 'Everything That Comes With Kestrin',
    scene: 'botanical',
    blocks: [
      'Kestrin is our top tier. You reach it by earning 1,500 points in a calendar year, and keep it through the whole of the next.',
      `## Your benefits

- Offers that only Kestrin members get
- Early access to events and gift-card sales
- A member support line of your own`,
      block.faq('Good to know', {
        'Does using points lower my progress?':
          'No. Your tier counts the points you earn, whether or not you have spent them.',
        'How do I keep Kestrin?': 'Earn 1,500 points again before the year ends. Your profile shows how far you are.',
      }),
    ],
  },
  {
    slug: 'patient-financing-faq',
    breadcrumb: 'Payment Plans',
    headline: 'Payment Plans: Your Questions, Answered',
    scene: 'payment',
    blocks: [
      'A payment plan spreads the cost of your treatments over several months. Plans are offered by Cherry, and you can apply in the app.',
      block.faq('Before you apply', {
        'Will applying affect my credit score?': 'No. Checking your options needs only a soft credit check.',
        'Where can I use my plan?':
          'At every provider that accepts Vesk payment plans. You can filter for them in Search.',
        'Do I still earn points?': 'Yes, as many as with any other way of paying.',
        'What if my approval expires?': 'Open Payment Plans in your wallet, and refresh it in a few steps.',
      }),
      block.ctaBanner('Explore payment plans', inApp('/lp/payment-plans'), 'card'),
    ],
  },
];

export const draftArticle: ArticleSeed = {
  slug: 'draft-article',
  breadcrumb: 'Coming Soon',
  headline: 'Five Trends Providers Expect Next Year',
  scene: 'sun',
  brands: ['solvique'],
  blocks: [
    'We asked providers across the country what their patients ask for. Skin quality came first, by a long way.',
  ],
};
