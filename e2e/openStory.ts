import { expect, type Page } from '@playwright/test';

import { openRoute } from './steps';

/** Opens one story of the component catalogue. `story` is its export name in words. */
export async function openStory(page: Page, kind: string, story: string) {
  await page.goto('/');
  const params = { screen: 'StorybookNavigatorScreen', params: { kind, story } };
  await openRoute(page, 'DebugNavigator', { screen: 'StorybookScreen', params });
  await expect(page.getByText(`${kind}/`)).toBeVisible();
}
