import { openDeveloperPage, press, row, showDeveloperPage } from './developerPage';
import { expect, test } from './fixtures';
import { leaveApp } from './steps';

const UUID = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/;

// Every journey here begins with the member logged in.
test.beforeEach(({ member }) => {});

test('one anonymous id stands for the visitor everywhere, also after a reload', async ({ page, control }) => {
  await openDeveloperPage(page);
  const id = (await row(page, 'Anonymous Id').innerText()).match(UUID)![0];

  // Leaving the page sends the events that still wait.
  await openDeveloperPage(page);
  await expect(row(page, 'Anonymous Id')).toContainText(id);
  await expect.poll(() => control.log('events', 'Application Opened')).not.toHaveLength(0);

  const first = async (...call: Parameters<typeof control.log>) => {
    await expect.poll(() => control.log(...call)).not.toHaveLength(0);
    return (await control.log(...call))[0]!.request as any;
  };
  expect((await first('events', 'Application Opened')).body.anonymousId).toBe(id);
  expect((await first('graphql', 'ViewerQuery')).headers).toMatchObject({
    'krv-sid': `anon:${id}#app:consumer-mobile`,
    'krv-consumer-anon': id,
  });
  expect((await first('monitoring', 'user')).body.user.anonymousId).toBe(id);
  expect((await first('links', 'identity')).body.id).toBe(id);
  expect((await first('flags', 'memberships')).path).toContain(id);
});

test('the loaded profile makes the member known, and a logout leaves nothing of them', async ({ page, control }) => {
  await openDeveloperPage(page);
  const before = (await row(page, 'Anonymous Id').innerText()).match(UUID)![0];
  await expect(row(page, 'consumer_google_places_mobile')).toContainText('Disabled');

  await press(page, 'Profile');
  await expect(row(page, 'Member Id')).toContainText('100001001');
  await expect(row(page, 'consumer_google_places_mobile')).toContainText('Enabled');
  await press(page, 'Viewer');
  const lastHeaders = async () => (await control.log('graphql', 'ViewerQuery')).at(-1)!.request.headers;
  await expect.poll(lastHeaders).toMatchObject({
    'krv-sid': `user:100001001#anon:${before}#app:consumer-mobile`,
    'krv-consumer-known': '100001001',
  });

  await press(page, 'Everything of the Member');
  await expect(row(page, 'Anonymous Id')).toContainText(UUID);
  await expect(row(page, 'Anonymous Id')).not.toContainText(before);
  const after = (await row(page, 'Anonymous Id').innerText()).match(UUID)![0];
  await expect(row(page, 'consumer_google_places_mobile')).toContainText('Disabled');
  await expect(row(page, 'vantro_migration_mobile')).toContainText('Enabled');

  await press(page, 'Video Started');
  await press(page, 'Viewer');
  await expect.poll(lastHeaders).toMatchObject({ 'krv-sid': `anon:${after}#app:consumer-mobile` });
  expect(await lastHeaders()).not.toHaveProperty('krv-consumer-known');

  await leaveApp(page);
  await expect.poll(() => control.log('events', 'Video Started')).toHaveLength(1);
  const [video] = await control.bodies('events', 'Video Started');
  expect(video).toMatchObject({ anonymousId: after, externalIds: [] });
  expect(video).not.toHaveProperty('userId');
  expect((await control.bodies('monitoring', 'user')).at(-1)).toMatchObject({ user: { anonymousId: after } });
});

test('a flag can be switched by hand, and a silent flag service leaves all of them off', async ({ page, control }) => {
  await openDeveloperPage(page);
  await expect(row(page, 'Zipcode')).toContainText('10012');
  const flag = row(page, 'vantro_migration_mobile');
  await expect(flag).toContainText('Enabled');
  await page.getByTestId('switch-vantro_migration_mobile').click();
  await expect(flag).toContainText('Disabled');

  await page.clock.install();
  await control.steer('flags', 'splitChanges', { drop: true }, 1000);
  const before = (await control.log('flags', 'splitChanges')).length;
  await page.goto('/');
  await expect.poll(async () => (await control.log('flags', 'splitChanges')).length).toBeGreaterThan(before);
  await page.clock.runFor(8_000);
  expect(await control.log('monitoring', 'log')).not.toContainEqual(timeOut);
  await page.clock.runFor(8_000);
  await showDeveloperPage(page);
  await expect(row(page, 'Flags')).toContainText('Ready');
  await expect(page.getByTestId(/^row-.*(_mobile|feature_flag_.*)$/).filter({ hasText: 'Disabled' })).toHaveCount(18);
  await expect.poll(() => control.log('monitoring', 'log')).toContainEqual(timeOut);
});

const timeOut = expect.objectContaining({
  request: expect.objectContaining({
    body: expect.objectContaining({ level: 'error', message: expect.stringContaining('SDK_READY_TIMED_OUT') }),
  }),
});
