import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { chromiumOptions } from './e2e/chromiumOptions';

/** These begin first, so that no worker is left alone with one at the end. */
const LONG_JOURNEYS = /\b(wholeDay|catalogue|routes)\.spec\.ts$/;

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/buildApp.ts',
  fullyParallel: true,
  // A journey spends part of its time waiting for the splash and other animations.
  workers: Math.ceil(Math.min(availableParallelism(), 8) * 0.75),
  projects: [
    { name: 'long', testMatch: LONG_JOURNEYS },
    { name: 'short', testIgnore: LONG_JOURNEYS },
  ],
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // A busy machine draws a page late; a sound journey never waits this long.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'en-US',
    timezoneId: 'America/New_York',
    // A trace costs each journey a quarter of its time: `--trace on` asks for one.
    screenshot: 'only-on-failure',
    launchOptions: chromiumOptions(
      // A page lives for seconds, too short for the optimising compilers to pay.
      '--js-flags=--no-opt --no-maglev',
    ),
  },
});
