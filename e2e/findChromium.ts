import { existsSync } from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe'];
const MAC_APPS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The browser that the journeys run in: CHROMIUM_PATH, or the first one installed here. */
export function findChromium(): string {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const candidates = [
    ...folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name))),
    ...MAC_APPS,
    chromium.executablePath(),
  ];
  const found = process.env.CHROMIUM_PATH || candidates.find((file) => existsSync(file));
  if (found && existsSync(found)) return found;
  throw new Error(
    found
      ? `CHROMIUM_PATH names ${found}, which does not exist.`
      : 'The journeys need Chromium or Chrome. Install one ("apt-get install chromium" on Debian, "npx playwright install chromium" elsewhere), or name it in CHROMIUM_PATH.',
  );
}
