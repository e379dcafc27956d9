import { expect, test } from './fixtures';
import { FEATURES, ORIGIN, ROUTE_SAMPLES, SAMPLE_STATE } from './routeSamples';
import { collectErrors, homeTab, logInAs, openRoute, watchLoading } from './steps';

test.use({
  device: { permissions: { camera: 'granted', location: 'granted', notifications: 'granted' }, cameraSees: [] },
});

for (const [feature, who] of Object.entries(FEATURES)) {
  test(`every route opens without an error: ${feature}`, async ({ page, control, baseURL }) => {
    const errors = collectErrors(page);
    const hasLoaded = watchLoading(page);
    const views = async () => (await control.bodies('monitoring', 'view')).map(({ name }) => name);

    await control.changeState(SAMPLE_STATE);
    if (who !== 'visitor') await logInAs(page, who);
    await page.goto('/');
    await expect(who === 'visitor' ? page.getByText('Welcome to Vesk') : homeTab(page)).toBeVisible();
    await hasLoaded();

    for (const { name, target } of ROUTE_SAMPLES.filter((sample) => sample.feature === feature)) {
      await test.step(name, async () => {
        const seen = (await views()).length;
        const { screen, params } = JSON.parse(JSON.stringify(target).replaceAll(ORIGIN, baseURL!));
        await openRoute(page, screen, params);
        await expect.poll(async () => (await views()).slice(seen), { intervals: [50] }).toContain(name);
        await hasLoaded();
        await expect(page.getByTestId('error-boundary-screen'), name).toHaveCount(0);
        expect(errors, name).toEqual([]);
      });
    }
  });
}
