import type { Page } from '@playwright/test';

/** Where every login ends. */
export const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home', selected: true });

/** Opens a page of the app by its route. While the splash stands there is nowhere to go, and the call is lost. */
export const openRoute = (page: Page, route: string, params?: object) =>
  page.evaluate(([name, given]) => globalThis.vesk!.navigate(name, given), [route, params] as const);

/** Leaves the app, which sends the events and records that still wait. */
export const leaveApp = (page: Page) => page.goto('about:blank');
