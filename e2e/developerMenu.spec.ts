import { press, row } from './developerPage';
import { expect, test } from './fixtures';
import { openStory } from './openStory';

type CatalogueWindow = {
  __STORYBOOK_ADDONS_CHANNEL__: {
    on(event: string, take: (answer: { index: { entries: object } }) => void): void;
    emit(event: string, argument?: object): void;
  };
};

test('the logo leads to ten sections, a flag can be switched and stored values cleared', async ({ page }) => {
  await page.goto('/');
  await page.getByTestId('debug-settings-button').click();
  await expect(page.getByText('DEBUG SETTINGS SCREEN')).toBeVisible();
  const titles = page.getByTestId('debug-settings-screen').getByRole('heading');
  // The place arrives a little later than the page.
  await expect
    .poll(async () => (await titles.allTextContents()).slice(0, 10))
    .toEqual([
      'App Information',
      'Permissions',
      'Push Notifications',
      'Async Storage Values',
      'Secure Storage Values',
      'Debug Screens',
      'Environment',
      'Network Connection',
      'Detected location',
      'Feature Flags',
    ]);

  const flag = row(page, 'feature_flag_off');
  await expect(flag).toContainText('Disabled');
  await flag.getByRole('switch').click();
  await expect(flag).toContainText('Enabled');

  await press(page, 'Clear All Stored Values');
  // What stands for the phone's system and the SDKs' own memory is not the app's to clear.
  const storedKeys = () => page.evaluate(() => Object.keys(localStorage).filter((key) => !key.startsWith('local-')));
  await expect.poll(storedKeys).toEqual([]);
});

test('every story opens without an error', async ({ page }) => {
  test.slow();
  const errors: string[] = [];
  let open = '';
  page.on('pageerror', (error) => errors.push(`${open}: ${error.message}`));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${open}: ${message.text()} ${message.location().url}`);
  });
  await openStory(page, 'Buttons', 'Contained Button Component');

  const stories = await page.evaluate(
    () =>
      new Promise<{ id: string; title: string; name: string }[]>((resolve) => {
        const channel = (window as unknown as CatalogueWindow).__STORYBOOK_ADDONS_CHANNEL__;
        channel.on('RN_GET_INDEX_RESPONSE', ({ index }) => resolve(Object.values(index.entries)));
        channel.emit('RN_GET_INDEX');
      }),
  );
  expect(stories.length).toBeGreaterThan(50);
  for (const { id, title, name } of stories) {
    open = `${title}/${name}`;
    await page.evaluate((storyId) => {
      (window as unknown as CatalogueWindow).__STORYBOOK_ADDONS_CHANNEL__.emit('setCurrentStory', { storyId });
    }, id);
    await expect(page.getByText(open, { exact: true })).toBeVisible();
  }
  expect(errors).toEqual([]);
});

test('a button of the catalogue takes another title and reports its press', async ({ page }) => {
  await openStory(page, 'Buttons', 'Contained Button Component');
  await page.getByRole('button', { name: 'Press Me!' }).first().waitFor();
  await page.getByTestId('mobile-addons-button').click();

  await page.getByTestId('buttonTitle').fill('Book now');
  const button = page.getByRole('button', { name: 'Book Now' }).first();
  await expect(button).toBeVisible();

  await page.getByText('Actions', { exact: true }).click();
  await button.click();
  await expect(page.getByText('button pressed!')).toBeVisible();
});
