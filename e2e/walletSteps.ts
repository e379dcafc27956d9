import { expect, type Page } from '@playwright/test';

import type { Control } from './fixtures';
import { homeTab, openRoute } from './steps';

/** Opens a page of the wallet's stack, over the wallet. */
export const openWalletPage = (page: Page, screen: string, params?: object) =>
  openRoute(page, 'AppTabsNavigator', { screen: 'MyWalletNavigator', params: { screen, params, initial: false } });

/** Hands the app a link with this path. Starts it where it isn't open yet. */
export async function openLink(page: Page, path: string) {
  if (page.url() === 'about:blank') {
    await page.goto('/');
    await expect(homeTab(page)).toBeVisible();
  }
  await page.evaluate((url) => globalThis.vesk!.openLink(url), `com.vesk.beta://${path}`);
}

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
