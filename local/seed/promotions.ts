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

export const DEMO_PROMOTION_ID = 'promotion-welcome';

const TERMS = 'Valid once, at a participating practice, until the date shown. May not be combined with other offers.';

export const promotions: Record<string, Promotion> = {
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
    startAt: '2026-11-01T10:00:00Z',
    expiration: '2027-06-30T09:59:59Z',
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
    startAt: '2026-11-01T10:00:00Z',
    expiration: '2027-06-30T09:59:59Z',
    productIds: ['product-serevo'],
  },
};
