import { expect, type Page } from '@playwright/test';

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
