import { expect, type Page } from '@playwright/test';

/** Opens one story of the component catalogue. `story` is its export name in words. */
export async function openStory(page: Page, kind: string, story: string) {
  await page.goto('/');
  const params = { screen: 'StorybookNavigatorScreen', params: { kind, story } };
  await expect(async () => {
    // Until the splash has gone there is nowhere to navigate.
    await page.evaluate((given) => window.vesk?.navigate('DebugNavigator', { screen: 'StorybookScreen', params: given }), params);
    await expect(page.getByText(`${kind}/`)).toBeVisible({ timeout: 1000 });
  }).toPass();
}
