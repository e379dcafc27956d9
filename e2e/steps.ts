import { expect, type Page } from '@playwright/test';

import { CAST, type CastName } from '../local/seed/cast';
import type { LocalDevice } from '../src/platform/localDevice';

/** Where every login ends. */
export const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home', selected: true });

/** Gives the "phone" a login from an earlier start. It must come before the first page. */
export const logInAs = (page: Page, name: CastName) =>
  page.addInitScript((refreshToken) => {
    // A reload after a logout must stay logged out.
    if (window !== top || sessionStorage['login-given']) return;
    sessionStorage['login-given'] = 'true';
    localStorage['last-logged-in-time'] = JSON.stringify(new Date().toISOString());
    const device = JSON.parse(localStorage['local-device']);
    localStorage['local-device'] = JSON.stringify({ ...device, refreshToken });
  }, CAST[name].refreshToken);

/** Opens a page of the app by its route, once the splash has gone. Starts the app where it isn't open yet. */
export async function openRoute(page: Page, route: string, params?: object) {
  if (page.url() === 'about:blank') await page.goto('/');
  await expect
    .poll(() => page.evaluate(() => globalThis.vesk?.canNavigate()), { message: 'the splash goes', intervals: [50] })
    .toBe(true);
  await page.evaluate(([name, given]) => globalThis.vesk!.navigate(name, given), [route, params] as const);
}

/** Leaves the app, which sends the events and records that still wait. */
export const leaveApp = (page: Page) => page.goto('about:blank');

/** Logs Jordan in, from the page that asks for a phone number. */
export async function logInByPhoneNumber(page: Page) {
  await page.getByPlaceholder('Mobile Phone Number').fill('2125550143');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByPlaceholder('Password').fill('Abcdefg1');
  await page.getByTestId('login-password-button').click();
}

/** Changes what the "phone" has or sees while the app runs. */
export const changeDevice = (page: Page, change: Partial<LocalDevice>) =>
  page.evaluate((given) => {
    localStorage['local-device'] = JSON.stringify({ ...JSON.parse(localStorage['local-device']), ...given });
  }, change);
