import { expect, test } from './fixtures';
import { button, collectErrors } from './steps';

test('the built app opens at any address without an error', async ({ page }) => {
  const errors = collectErrors(page);
  await page.goto('/some/address');
  await expect(button(page, 'Join Vesk')).toBeVisible();
  expect(errors).toEqual([]);
});
