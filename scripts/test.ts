/** Runs every check, also after one has failed, and closes with the sum of all tests. */
import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { findChromium } from '../e2e/findChromium';

try {
  findChromium();
} catch (error) {
  // Said now, since the journeys come last and after minutes.
  console.error((error as Error).message);
  process.exit(1);
}

const results = mkdtempSync(path.join(tmpdir(), 'vesk-test-'));
const unitResult = path.join(results, 'unit.json');
const phoneResult = path.join(results, 'phones.json');
const journeyResult = path.join(results, 'journeys.json');

const STEPS: [script: string, ...args: string[]][] = [
  ['test:types'],
  ['test:format'],
  ['test:lint'],
  ['test:compiler'],
  ['test:schema'],
  ['test:unit', '--json', `--outputFile=${unitResult}`],
  ['test:journeys', '--reporter=list,json'],
  ['test:phones', '--json', `--outputFile=${phoneResult}`],
];

const failed = STEPS.filter(([script, ...args]) => {
  const start = Date.now();
  console.log(`\n── ${script}`);
  const { status } = spawnSync('npm', ['run', '--silent', script, '--', ...args], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_NAME: journeyResult },
  });
  console.log(`── ${script} ${status === 0 ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - start) / 1000)} s`);
  return status !== 0;
});

const read = (file: string) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});
const jestRuns = [read(unitResult), read(phoneResult)];
const { stats: journeys = {} } = read(journeyResult);
rmSync(results, { recursive: true });

const sum = (...counts: (number | undefined)[]) => counts.reduce<number>((total, count) => total + (count ?? 0), 0);
if (failed.length) console.log(`\nFailed: ${failed.map(([script]) => script).join(', ')}`);
console.log(
  `\n${sum(...jestRuns.map((run) => run.numPassedTests), journeys.expected, journeys.flaky)} passed, ` +
    `${sum(...jestRuns.flatMap((run) => [run.numFailedTests, run.numRuntimeErrorTestSuites]), journeys.unexpected)} failed`,
);
process.exitCode = failed.length ? 1 : 0;
