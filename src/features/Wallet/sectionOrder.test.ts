import { getOrderedMenuItems } from './sectionOrder';

test.each([
  ['offers, gift cards', 'points offers gifts plans'],
  ['offers, plan', 'points offers plans gifts'],
  ['gift cards', 'points gifts offers plans'],
  ['gift cards, plan', 'points plans gifts offers'],
  ['nothing', 'points offers gifts plans'],
  ['plan', 'points plans offers gifts'],
])('a member who holds %s sees the sections as: %s', (held, order) => {
  const sections = getOrderedMenuItems(
    {
      anyOffers: held.includes('offers'),
      anyGiftCards: held.includes('gift'),
      isShowingFinancingCard: held.includes('plan'),
    },
    'points',
    'offers',
    'gifts',
    'plans',
  );
  expect(sections.join(' ')).toBe(order);
});
