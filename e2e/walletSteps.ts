import type { Page } from '@playwright/test';

import type { Control } from './fixtures';
import { openRoute } from './steps';

/** Opens a page of the wallet's stack, over the wallet. */
export const openWalletPage = (page: Page, screen: string, params?: object) =>
  openRoute(page, 'AppTabsNavigator', { screen: 'MyWalletNavigator', params: { screen, params, initial: false } });

/** The wallet's cards in a section, such as "offers". */
export const cards = (page: Page, section: string) => page.getByTestId(new RegExp(`^${section}-wallet-card-\\d$`));

/** Replaces a member's offers by "many-0", "many-1" and so on, each worth its number in dollars. */
export async function holdManyOffers(control: Control, memberId: string, count: number) {
  const { promotions } = await control.state();
  const ids = Array.from({ length: count }, (_, index) => `many-${index}`);
  await control.changeState({
    promotions: Object.fromEntries(
      ids.map((id, quantity) => [id, { ...promotions['promotion-welcome'], id, value: { unit: 'dollar', quantity } }]),
    ),
    heldPromotions: { [memberId]: ids.map((promotionId) => ({ promotionId, redeemedAt: null })) },
  });
}
