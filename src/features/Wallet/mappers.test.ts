import { convertStringDate, expiresIn30Days, getExpirationValue } from '@/components/walletCard/expiration';
import {
  centsToValue,
  getGiftCardActivationType,
  getGiftCardValue,
  isGiftCardAvailable,
  mapPayloadToGiftCardProps,
} from '@/features/GiftCards/giftCardOverview';
import { getConsumerFriendlyBrandName } from '@/features/Offers/offerBrands';
import {
  mapPatientPromotionToOfferOverview,
  offerDetailsValue,
  sortPatientPromotionsByAddedDate,
} from '@/features/Offers/offerOverview';
import { getGiftCardImage, LEGACY_GIFT_CARD_IMAGES } from '@/shared/format/giftCardImages';
import { BRAND_LOGO_URL_COLOR_VARIANTS, BRAND_LOGO_URLS } from '@/shared/wallet/cardArt';

import { mapConsumerProfileToWalletCard } from './pointsOverview';
import { getOrderedMenuItems } from './sectionOrder';

const safetyOf = (...brands: string[]) => ({
  isis: brands.map((name) => ({ name, consumerContent: { slug: `consumer_${name}` } })),
});

describe('an offer', () => {
  test.each([
    [{ unit: 'dollars', quantity: 25 }, '$25 off', '$25'],
    [{ unit: 'cents', quantity: 550 }, '$5.5', '$5.5'],
    [{ unit: 'point-multiplier', quantity: 2 }, 'Double Points', '2x points'],
    [{ unit: 'point-bonus', quantity: 500 }, '+500 Points', '500 points'],
    [null, '', ''],
  ])('of %j reads "%s" on its card and "%s" in its details', (value, onCard, inDetails) => {
    const offer = mapPatientPromotionToOfferOverview({ id: '1', value });
    expect([offer.value, offerDetailsValue(offer.value)]).toEqual([onCard, inDetails]);
  });

  test.each([
    [['serevo', 'serevo'], BRAND_LOGO_URLS.consumer_serevo, 'SEREVO® Cosmetic'],
    [['zephro', 'ondira'], BRAND_LOGO_URLS.vesk, 'zephro, ONDIRA® Fillers'],
    [['unknown'], BRAND_LOGO_URLS.vesk, 'unknown'],
    [[], BRAND_LOGO_URLS.vesk, ''],
  ])('for %j gets its logo and its title', (brands, logo, title) => {
    const isisConnection = safetyOf(...brands);
    expect(mapPatientPromotionToOfferOverview({ id: '1', isisConnection }).topLogoUrl).toEqual(logo);
    expect(getConsumerFriendlyBrandName(isisConnection.isis)).toBe(title);
  });

  test("of a practice shows its avatar before the brand's logo, and an address without gaps", () => {
    const publicProfile = { avatarUrl: 'https://a.example/a.png', address: { address2: 'Suite 4', city: 'Troy' } };
    const offer = mapPatientPromotionToOfferOverview({
      id: '1',
      isisConnection: safetyOf('serevo'),
      redeemablePractice: { providerOrganization: { publicProfile } },
    });
    expect(offer.topLogoUrl).toBe(publicProfile.avatarUrl);
    expect(offer.provider).toMatchObject({ phone: '', address: { line1: 'Suite 4', line2: 'Troy,  ' } });
  });

  test('with a date sorts before those without, which keep their order', () => {
    const offers = [{ id: 'a' }, { id: 'b', addedToWalletAt: 2 }, { id: 'c' }, { id: 'd', addedToWalletAt: 1 }];
    expect(offers.sort(sortPatientPromotionsByAddedDate).map(({ id }) => id)).toEqual(['d', 'b', 'a', 'c']);
  });
});

describe('a gift card', () => {
  const brand = (id: string, name: string) => ({
    id,
    name,
    products: [{ id: `product-${id}`, name, variants: [{ id: `variant-${id}` }] }],
  });
  const catalogue = [brand('1', 'Zephro Plus'), brand('2', 'Zephro'), brand('3', 'Ondira')];
  const forBrands = (...brandIds: string[]) => ({
    redemptionRulesConnection: { ruleSet: { __typename: 'AtLeastOneBrandRedemptionRule' as const, brandIds } },
  });
  const forProducts = (...productIds: string[]) => ({
    redemptionRulesConnection: { ruleSet: { __typename: 'AtLeastOneProductRedemptionRule' as const, productIds } },
  });
  const { dark } = BRAND_LOGO_URL_COLOR_VARIANTS;

  test.each([
    [forBrands('9', '1', '3', '2'), 'zephro, ondira', dark.consumer_zephro],
    [forProducts('variant-3'), 'ondira', dark.consumer_ondira],
    [forProducts('product-3'), 'All Vesk brands', dark.vesk],
    [{}, 'All Vesk brands', dark.vesk],
  ])('with the rule %j is for %s', (card, brands, topLogoUrl) => {
    expect(mapPayloadToGiftCardProps(card, catalogue, 0)).toMatchObject({ brands, topLogoUrl });
  });

  test('is kept from a purchase only by a rule that names other products', () => {
    const cards = [forProducts('a', 'b'), forProducts('c'), forBrands('1'), {}];
    expect(cards.map((card) => isGiftCardAvailable(card, ['b']))).toEqual([true, false, true, true]);
  });

  test('has an exact value, and tells analytics its whole dollars and whether it was a gift', () => {
    expect([1999, 2550, 2500, null].map(centsToValue)).toEqual(['$19.99', '$25.5', '$25', '$0']);
    expect([2599, -100, 25.5].map(getGiftCardValue)).toEqual([25, 0, 0]);
    const types = ['GG1-2-3-4', 'gg1-2-3-4', 'GG1-2-3'].map((code) => getGiftCardActivationType({ code }));
    expect(types).toEqual(['GIVEN', 'PURCHASED', 'PURCHASED']);
  });

  test('with one of the 151 older pictures shows one of the eight that replaced them', () => {
    const replacements = [...LEGACY_GIFT_CARD_IMAGES.keys()].map(getGiftCardImage);
    expect(replacements).toHaveLength(151);
    expect(new Set(replacements).size).toBe(8);
    expect(replacements.filter((image) => image === getGiftCardImage(null))).toHaveLength(141);
  });
});

test('a points card without a balance or a name never reads "undefined"', () => {
  expect(mapConsumerProfileToWalletCard()).toEqual({ value: '0 points', displayName: '' });
  expect(mapConsumerProfileToWalletCard({ lastName: 'Avery', loyalty: { points: {} } })).toMatchObject({
    value: '0 points',
    displayName: 'Avery',
  });
});

test("the expiry line words a plan's end by the device's day, and warns within 30 days", () => {
  const plan = { expirationDate: new Date(2025, 5, 9, 23).toISOString(), shouldDisplayVariant: true };
  expect(getExpirationValue(plan)).toBe('Available until Jun 9');
  expect(getExpirationValue({ ...plan, isPaymentPlansExpired: true })).toBe('Expired Jun 9');
  expect(getExpirationValue({ ...plan, expirationDate: 'soon' })).toBeUndefined();

  const end = convertStringDate('jun 09, 2025');
  const monthBefore = new Date(2025, 5, 9).getTime() - 30 * 86_400_000;
  expect([0, 1].map((ms) => expiresIn30Days(end, new Date(monthBefore + ms)))).toEqual([false, true]);
});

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
