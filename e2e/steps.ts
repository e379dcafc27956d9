import { expect, type Page, type Request } from '@playwright/test';

import { CAST, type CastName } from '../local/seed/cast';
import type { LocalDevice } from '../src/platform/localDevice';
import type { Control } from './fixtures';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** A button whose name holds this text, in any case. */
export const buttonWith = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** A text on the current page: those that lie below it stay in the document. */
export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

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

/** Since when a member has a tier that she reached this year: a date of Honolulu, five hours behind the browser's New York. */
export const reachedThisYear = () => new Date(Date.now() + 5 * 3_600_000).toISOString();

/** Opens a page of the app by its route, once the splash has gone. Starts the app where it isn't open yet. */
export async function openRoute(page: Page, route: string, params?: object) {
  if (page.url() === 'about:blank') await page.goto('/');
  await expect
    .poll(() => page.evaluate(() => globalThis.vesk?.canNavigate()), { message: 'the splash goes', intervals: [50] })
    .toBe(true);
  await page.evaluate(([name, given]) => globalThis.vesk!.navigate(name, given), [route, params] as const);
}

/** Hands the app a link, as the system would. Starts the app where it isn't open yet. */
export async function openLink(page: Page, link: string) {
  if (page.url() === 'about:blank') {
    await page.goto('/');
    await expect(homeTab(page).or(button(page, 'Join Vesk'))).toBeVisible();
  }
  await page.evaluate((url) => globalThis.vesk!.openLink(url), link);
}

/** Ends when the next answer to that operation has reached the page. */
export async function answerTo(page: Page, operation: string) {
  const response = await page.waitForResponse((one) => one.request().postData()?.includes(`"${operation}"`) ?? false);
  await response.finished();
}

/** Stops the installed clock, so that the time which a busy machine takes doesn't count. */
export const pauseClock = (page: Page) =>
  // Only a moment that hasn't passed yet will do.
  expect(async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)).toPass();

/** Leaves the app, which sends the events and records that still wait. */
export async function leaveApp(page: Page) {
  // Leaving cuts off a batch that still waits for a connection, so a last request queues behind it.
  await page.evaluate(async () => {
    dispatchEvent(new Event('pagehide'));
    await fetch('/', { cache: 'no-store' });
  });
  await page.goto('about:blank');
}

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

/** Registers Mary Quinn, from the page that asks for a phone number to her consent. */
export async function registerMary(page: Page, control: Control) {
  await page.getByPlaceholder('Mobile Phone Number').fill('3125550188');
  await page.keyboard.press('Enter');
  await expect(page.getByPlaceholder('Code')).toBeVisible();
  await page.getByPlaceholder('Code').fill((await control.state()).outbox.at(-1).code);
  await button(page, 'Continue').click();
  await page.getByPlaceholder('First name').fill('Mary');
  await page.getByPlaceholder('Last name').fill('Quinn');
  await page.getByPlaceholder('Email address').fill('mary@example.com');
  await page.getByPlaceholder('Password').fill('Abcdefg1');
  await page.getByRole('checkbox', { name: /I acknowledge/ }).click();
  await button(page, 'Create Account').click();
  await expect(shown(page, 'One Last Step')).toBeVisible();
  await button(page, 'Accept').click();
}

/** Gives a list that takes each error of the page and of its console from now on. */
export function collectErrors(page: Page) {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
  });
  return errors;
}

/** Gives what waits until a page has its code and its data, and has drawn them. What it lacks before then proves nothing. */
export function watchLoading(page: Page) {
  const pending = new Set<Request>();
  page.on('request', (request) => ['script', 'fetch'].includes(request.resourceType()) && pending.add(request));
  page.on('response', (response) => pending.delete(response.request()));
  page.on('requestfailed', (request) => pending.delete(request));

  const stillLoading = async () => {
    const before = [...pending];
    await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve, { timeout: 500 })));
    return [...before, ...pending].map((request) => request.url());
  };
  return () => expect.poll(stillLoading, { intervals: [50] }).toEqual([]);
}
