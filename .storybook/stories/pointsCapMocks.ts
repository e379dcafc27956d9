import type { PointAward, PointsCapWarning } from '@/services/wallet/historyItemDetails';

const DURATIONS = { DAY: 'daily', MONTH: 'annual', LIFETIME: 'lifetime' };

const product = (slug: string, displayName: string, single: string) => ({
  id: `${slug}-id`,
  displayName,
  name: displayName,
  unit: { single, plural: `${single}s` },
});
const duration = (unit: keyof typeof DURATIONS) => ({ number: 1, unit, expression: DURATIONS[unit] });

export const mockPointsCapErrors: PointsCapWarning[] = [
  {
    product: product('lustrik', 'Lustrik®', 'treatment'),
    duration: duration('DAY'),
    points: 50,
    quantity: 1,
    totalPoints: 50,
  },
  {
    product: product('zephro', 'Zephro®', 'cycle'),
    duration: duration('MONTH'),
    points: 400,
    quantity: 2,
    totalPoints: 400,
  },
  {
    product: product('fenwyn', 'FENWYN®', 'treatment'),
    duration: duration('LIFETIME'),
    points: 200,
    quantity: 1,
    totalPoints: 200,
  },
];

const filler = { ...product('ondira-pellar', 'ONDIRA® Pellar 1.0 mL', 'syringe'), name: '' };

export const mockPointsCapProductCapReachedErrors: PointsCapWarning[] = [
  {
    product: filler,
    duration: duration('DAY'),
    points: 200,
    quantity: 2,
    totalPoints: 400,
    totalPointsWithheldByUniversalPointsCapPerProduct: 400,
  },
];

export const mockPointsAward: PointAward = {
  name: 'ONDIRA® DOUBLE POINTS',
  products: [
    { id: '0d6f3c1a-8e47-4b25-a9d3-52c7e1f04b68', displayName: 'ONDIRA® CASPIRA®' },
    { id: '7a91be24-15c0-4f6d-b382-9e4d0a6c73f1', displayName: 'ONDIRA® MIRABLE®' },
    { id: 'c48e52d7-6b39-40fa-8d17-3f0b9a25e6c4', displayName: 'ONDIRA® TESSANE®' },
  ],
};
