import { defineConfig } from '@playwright/test';

import { findChromium } from './e2e/findChromium';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/buildApp.ts',
  fullyParallel: true,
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
    launchOptions: { executablePath: findChromium() },
  },
});
