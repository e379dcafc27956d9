import { waitFor } from '@testing-library/react-native';

import { backEnd } from '@/testing/localBackEnd';
import { renderInApp } from '@/testing/renderInApp';

import { useWalletQuery } from './useWalletQuery';

type Caller = Parameters<typeof useWalletQuery>[0];

/** What a page gets while one field can't be told, and the error doesn't say which. */
async function askWithout(field: string, caller: Caller) {
  const answer = jest.mocked(fetch).getMockImplementation()!;
  jest.mocked(fetch).mockImplementation(async (...request) => {
    const text = await (await answer(...request)).text();
    return new Response(text.replace(/"path":\[.*?\],?/g, ''), { headers: { 'content-type': 'application/json' } });
  });
  backEnd.state.broken = [field];
  let wallet!: ReturnType<typeof useWalletQuery>;
  const Page = () => void (wallet = useWalletQuery(caller));
  await renderInApp(<Page />);
  await waitFor(() => expect(wallet.loading).toBe(false));
  return wallet;
}

test.each([
  ['LoyaltyPoints.available', 'overview', 'points'],
  ['PatientPromotion.isisConnection', 'promotions', 'promotions'],
  ['BrandISI.consumerContent', 'promotions', 'promotions'],
  ['GiftCard.isisConnection', 'giftCards', 'giftCards'],
] as const)('where an error names no place, a lost %s costs the page “%s” its %s', async (field, caller, section) => {
  const wallet = await askWithout(field, caller);
  expect(wallet.isMissing(section)).toBe(true);
});

test('an offer whose practice an error without a place may have taken is not one for any practice', async () => {
  const { promotions } = await askWithout('PatientPromotion.redeemablePractice', 'promotions');
  expect(promotions.map((offer) => offer.redeemablePractice)).toEqual(promotions.map(() => undefined));
  expect(promotions).not.toEqual([]);
});

test('nor is a gift card whose rule it may have taken one for all brands', async () => {
  const { giftCards } = await askWithout('RedemptionRulesConnection.ruleSet', 'giftCards');
  expect(giftCards.map((card) => card.redemptionRulesConnection)).toEqual(giftCards.map(() => null));
  expect(giftCards).not.toEqual([]);
});
