import { JORDAN, type ByMember } from './cast';
import { daysAgo, endOfDayIn } from './dates';

export type Promotion = {
  id: string;
  name: string;
  displayName: string;
  description: string;
  summary: string;
  terms: string;
  type: string;
  imageURL: string | null;
  externalDiscountCode: string | null;
  value: { unit: string; quantity: number };
  startAt: string;
  expiration: string;
  /** Products and their safety information, by id. */
  productIds: string[];
};

export type HeldPromotion = { promotionId: string; redeemedAt: string | null };

export const DEMO_PROMOTION_ID = 'promotion-welcome';

const TERMS = 'Valid once, at a participating practice, until the date shown. May not be combined with other offers.';

const promotions = (): Record<string, Promotion> => ({
  [DEMO_PROMOTION_ID]: {
    id: DEMO_PROMOTION_ID,
    name: 'Welcome back offer',
    displayName: '$40 off your next Serevo treatment',
    description: 'A thank-you for staying with Vesk.',
    summary: 'Save $40 on your next Serevo treatment.',
    terms: TERMS,
    type: 'offer',
    imageURL: null,
    externalDiscountCode: null,
    value: { unit: 'dollar', quantity: 40 },
    startAt: daysAgo(30),
    expiration: endOfDayIn(90),
    productIds: ['product-serevo'],
  },
  'promotion-check-in': {
    id: 'promotion-check-in',
    name: 'Check-in offer',
    displayName: '$25 off today’s Serevo treatment',
    description: 'Won by checking in at the practice.',
    summary: 'Save $25 on today’s Serevo treatment.',
    terms: TERMS,
    type: 'offer',
    imageURL: null,
    externalDiscountCode: null,
    value: { unit: 'dollar', quantity: 25 },
    startAt: daysAgo(30),
    expiration: endOfDayIn(90),
    productIds: ['product-serevo'],
  },
});

const heldPromotions = (): ByMember<HeldPromotion[]> => ({
  [JORDAN]: [{ promotionId: DEMO_PROMOTION_ID, redeemedAt: null }],
});

export const seed = () => ({ promotions: promotions(), heldPromotions: heldPromotions() });
