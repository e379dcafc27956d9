import type { Brand, Scene } from '../../../pictures/subjects';
import type { ArticleSeed } from './article';

type Row = [slug: string, breadcrumb: string, scene: Scene, headline: string, lead: string, tip: string, brand?: Brand];

// prettier-ignore
const rows: Row[] = [
  ['consultation-questions', 'First Visits', 'face', 'What to Ask at Your First Consultation', 'A consultation is your chance to interview the provider. Ask about training, about how often they do the treatment, and about what they would not recommend for you.', 'Ask to see photos of their own patients, of your age and with your concern.'],
  ['cheek-glow', 'Skin', 'water', 'Where Does a Glow Come From?', 'Smooth skin reflects light evenly. SOLVIQUE by ONDIRA® places tiny drops of gel just below the surface to improve the smoothness of the cheeks.', 'Plan your visit two weeks before a big day, so that any redness has time to settle.', 'solvique'],
  ['sunscreen-all-year', 'Skin', 'sun', 'Why Dermatologists Wear Sunscreen in December', 'The rays that age skin pass through clouds and windows, and change little with the seasons.', 'Two fingers’ length of SPF 30 covers your face and neck.'],
  ['lips-faq', 'Face', 'lips', 'Lip Filler: The Questions Everyone Asks', 'Results with ONDIRA® show right away and last up to a year. Swelling is common for the first few days, so don’t judge them too soon.', 'Tell your provider if you have ever had a cold sore.', 'ondira'],
  ['chin-profile', 'Face', 'mirror', 'A Closer Look at Your Profile', 'Fullness below the chin often runs in the family, and may not respond to exercise. FENWYN® is an injection that destroys fat cells in that area.', 'Most people need several sessions, at least a month apart.', 'fenwyn'],
  ['fat-freezing', 'Body', 'body', 'How Freezing Treats Stubborn Fat', 'Fat cells are more sensitive to cold than the skin above them. Zephro® cools a bulge for about 35 minutes, and your body clears the cells over the following months.', 'It is not a way to lose weight. It suits people who are close to their goal.', 'zephro'],
  ['core-strength', 'Body', 'spa', 'Toning That Starts Where Your Workout Ends', 'Tenvara® makes the muscles of the abdomen, thighs, or buttocks contract, to strengthen and firm them.', 'Leave jewelry at home, and tell your provider about any metal or electronic implant.', 'tenvara'],
  ['three-step-routine', 'Skin', 'skincare', 'A Routine You Will Actually Keep', 'Cleanse, treat, protect. An Epivance® serum fits into the middle step, morning and night.', 'Add one new product at a time, and give it a month.', 'epivance'],
  ['lunch-break-facial', 'Skin', 'water', 'The Facial That Fits Into a Lunch Break', 'A Lustrik® treatment exfoliates, clears pores, and infuses a serum in one pass of about 30 minutes.', 'Pause retinol for a few days before and after.', 'lustrik'],
  ['implant-decision', 'Body', 'consultation', 'Thinking About Implants? Start Here', 'Choosing Aubrine® Implants means choosing a surgeon, a size, and years of check-ups. Take your time over all three.', 'Go through the patient decision checklist with your surgeon, line by line.', 'aubrine'],
  ['wedding-timeline', 'Planning', 'calendar', 'A Twelve-Month Plan for Your Wedding Skin', 'Try anything new at least six months ahead. The last month is for sleep, water, and what you already know.', 'Book your final appointment no later than three weeks before the day.'],
  ['men-and-aesthetics', 'Trends', 'couple', 'More Men Are Booking. Here Is What They Ask For', 'Looking less tired is the most common wish, followed by a sharper jawline.', 'Look for a provider who often treats men: muscles and proportions differ.'],
  ['aftercare', 'First Visits', 'botanical', 'The First 24 Hours After a Treatment', 'Keep the day gentle. Skip the gym, the sauna, and the glass of wine, and follow the instructions you were given.', 'Save your provider’s number, and call if anything worries you.'],
  ['choosing-a-provider', 'First Visits', 'friends', 'How to Choose a Provider You Can Trust', 'Check the license, ask where the products come from, and notice whether you feel heard.', 'A price far below all others is a reason to ask more questions.'],
  ['gift-cards', 'Vesk Rewards', 'gift', 'The Gift That Always Fits', 'A Vesk gift card lives in your wallet, never expires, and can be sent on to someone you love.', 'Add a card as soon as you get it, so that you can’t lose the code.'],
  ['winter-skin', 'Skin', 'skincare', 'Be Kind to Winter Skin', 'Cold air outside and dry air inside both draw water from your skin. Shorter showers and a richer cream give it back.', 'Moisturize while your skin is still damp.'],
  ['sleep-and-skin', 'Wellness', 'spa', 'Is Beauty Sleep Real?', 'Skin does much of its repair at night, and even a few short nights show around the eyes.', 'A regular bedtime does more than a long weekend in bed.'],
  ['yearly-budget', 'Planning', 'payment', 'Planning a Year of Treatments', 'List what you repeat and how often, and the yearly cost stops being a surprise.', 'Look in your wallet before you book: offers and points can lower the bill.'],
];

const moved = (slug: string, headline: string, scene: Scene, redirectTo: string, redirectNotification?: string) => ({
  slug,
  breadcrumb: 'Vesk',
  headline,
  scene,
  blocks: [],
  fields: { redirectTo, redirectNotification },
});

export const shortReads = (): ArticleSeed[] => [
  ...rows.map(([slug, breadcrumb, scene, headline, lead, tip, brand]) => ({
    slug,
    breadcrumb,
    scene,
    headline,
    brands: brand && [brand],
    blocks: [lead, `## Our tip\n\n${tip}`],
  })),
  moved('meet-our-brands', 'Meet the Brands That Earn You Points', 'botanical', '/our-brands'),
  moved(
    'member-stories',
    'Real Members, Real Stories',
    'friends',
    'https://www.tremacor.example/member-stories',
    'This story continues on our web site.',
  ),
];
