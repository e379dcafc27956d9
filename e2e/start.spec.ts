import { expect, test } from './fixtures';

test('the built app opens at any address without an error', async ({ page }) => {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto('/some/address');
  await expect(page.locator('#root')).not.toBeEmpty();
  expect(errors).toEqual([]);
});
