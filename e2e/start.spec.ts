import { expect, test } from './fixtures';
import { collectErrors } from './steps';

test('the built app opens at any address without an error', async ({ page }) => {
  const errors = collectErrors(page);
  await page.goto('/some/address');
  await expect(page.locator('#root')).not.toBeEmpty();
  expect(errors).toEqual([]);
});
