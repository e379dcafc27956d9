import { openDeveloperPage, press, row } from './developerPage';
import { expect, test } from './fixtures';

// Every journey here begins with the member logged in.
test.beforeEach(({ member }) => {});

test('the developer page names the build, and keeps a switch over a reload', async ({ page }) => {
  await openDeveloperPage(page);
  await expect(row(page, 'Version')).toContainText('8.19.1');
  await expect(row(page, 'Native Environment')).toContainText('local');

  await expect(row(page, 'Show Network Warnings')).toContainText('Disabled');
  await page.getByTestId('switch-Show Network Warnings').click();
  await expect(row(page, 'Show Network Warnings')).toContainText('Enabled');
  await openDeveloperPage(page);
  await expect(row(page, 'Show Network Warnings')).toContainText('Enabled');
});

test('a query that failed offline is sent once more when the connection returns', async ({
  page,
  context,
  control,
}) => {
  await openDeveloperPage(page);
  await expect(row(page, 'Viewer')).toContainText('Jordan Avery');

  await context.setOffline(true);
  await press(page, 'Viewer');
  await expect(row(page, 'Viewer')).toContainText('Network request failed');
  const before = await control.log('graphql', 'ViewerQuery');

  await context.setOffline(false);
  await expect(row(page, 'Viewer')).toContainText('Jordan Avery');
  expect(await control.log('graphql', 'ViewerQuery')).toHaveLength(before.length + 1);
});

test('a request without an answer is given up after a minute, not before', async ({ page, control }) => {
  await page.clock.install();
  await openDeveloperPage(page);
  await control.steer('graphql', 'GetConsumerProfile', { delay: 120_000 });
  await press(page, 'Profile');
  await expect.poll(() => control.log('graphql', 'GetConsumerProfile')).toHaveLength(1);

  await page.clock.runFor(58_000);
  await expect(row(page, 'Profile')).toContainText('Loading');
  await page.clock.runFor(3_000);
  await expect(row(page, 'Profile')).toContainText('Request timeout for operation: GetConsumerProfile');
});

test('only a check-in is sent again when its connection breaks', async ({ page, control }) => {
  await openDeveloperPage(page);
  await control.steer('graphql', 'UserCheckInToPractice', { drop: true }, 2);
  await press(page, 'Check In');
  await expect(row(page, 'Check In')).toContainText('UserCheckInToPracticeSuccess');
  expect(await control.log('graphql', 'UserCheckInToPractice')).toHaveLength(3);

  await control.steer('graphql', 'CheckInWithoutRetry', { drop: true });
  await press(page, 'Check In Without Retry');
  await expect(row(page, 'Check In Without Retry')).toContainText('Network request failed');
  expect(await control.log('graphql', 'CheckInWithoutRetry')).toHaveLength(1);
});

test('lasting trouble raises a sheet, whose button sends the failed query again', async ({ page, control }) => {
  await page.clock.install();
  await page.addInitScript(() => localStorage.setItem('enable-network-check', 'true'));
  await openDeveloperPage(page);
  await control.steer('graphql', 'ViewerQuery', { drop: true });
  await press(page, 'Viewer');
  await expect(row(page, 'Viewer')).toContainText('Network request failed');

  const button = page.getByRole('button', { name: 'Try Again' });
  await page.clock.runFor(6_000);
  await expect(button).toBeHidden();
  await page.clock.runFor(3_000);
  await expect(button).toBeInViewport();
  await button.click();
  await expect(row(page, 'Viewer')).toContainText('Jordan Avery');
  await expect(button).toBeHidden();
});
