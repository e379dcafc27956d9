/**
 * Measures the start of the built app beside an empty app of the same libraries, in turn and in the
 * same browser, so that a slow machine slows both.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { chromium, type Browser } from '@playwright/test';

import { findChromium } from '../e2e/findChromium';
import { startBackEnd } from '../local/server';
import { exportApp } from './expo';

const RUNS = 11;
const AIM = 1.5;

type Start = { milliseconds: number; scriptBytes: number; requests: number };

async function measure(browser: Browser, port: number): Promise<Start> {
  // With reduced motion the splash's own animation is over at once.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, reducedMotion: 'reduce' });
  const page = await context.newPage();
  let requests = 0;
  page.on('request', () => (requests += 1));
  await page.goto(`http://localhost:${port}/`);
  // The splash shows no text, so the first text is the first screen's.
  const firstScreen = await page.waitForFunction(
    () => {
      if (!document.getElementById('root')!.innerText.trim()) return null;
      const scripts = performance
        .getEntriesByType('resource')
        .filter(({ name }) => new URL(name).pathname.endsWith('.js'));
      return {
        milliseconds: performance.now(),
        scriptBytes: scripts.reduce((sum, entry) => sum + (entry as PerformanceResourceTiming).decodedBodySize, 0),
      };
    },
    null,
    { polling: 'raf' },
  );
  const start = { ...(await firstScreen.jsonValue())!, requests };
  await context.close();
  return start;
}

function median(starts: Start[], key: keyof Start) {
  return starts.map((start) => start[key]).sort((a, b) => a - b)[Math.floor(starts.length / 2)]!;
}

async function bench(folder: string, browser: Browser) {
  const apps = [
    { name: 'Vesk', project: undefined, starts: [] as Start[] },
    { name: 'Empty app', project: path.join(__dirname, 'emptyApp'), starts: [] as Start[] },
  ];
  const ports: number[] = [];
  for (const { name, project } of apps) {
    const dist = path.join(folder, name);
    await exportApp(['web'], dist, project);
    ports.push((await startBackEnd({ port: 0, dist })).port);
  }
  for (const port of ports) await measure(browser, port);
  for (let run = 0; run < RUNS; run += 1) {
    for (const [i, { starts }] of apps.entries()) starts.push(await measure(browser, ports[i]!));
  }

  console.table(
    Object.fromEntries(
      apps.map(({ name, starts }) => [
        name,
        {
          'first screen (ms)': Math.round(median(starts, 'milliseconds')),
          'scripts until then (kB)': Math.round(median(starts, 'scriptBytes') / 1000),
          'requests until then': median(starts, 'requests'),
        },
      ]),
    ),
  );
  const ratio = median(apps[0]!.starts, 'milliseconds') / median(apps[1]!.starts, 'milliseconds');
  console.log(`Vesk takes ${ratio.toFixed(2)} times as long as the empty app; the aim is at most ${AIM}.`);
}

async function run() {
  const folder = mkdtempSync(path.join(tmpdir(), 'vesk-bench-'));
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    await bench(folder, browser);
  } finally {
    await browser.close();
    rmSync(folder, { recursive: true });
  }
}

run().then(
  () => process.exit(0),
  (error) => {
    console.error(error);
    process.exit(1);
  },
);
