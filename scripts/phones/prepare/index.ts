/** Makes what a phone needs: the app's bundle, the specs of its native half, and that half itself. */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { build } from 'esbuild';

import { MADE, madeFile, makeBundle, type Bundle } from './bundles';
import { readSpecs } from './readSpecs';

const makeNativeHalf = () =>
  build({
    entryPoints: [path.join(__dirname, '../host/native/index.ts')],
    outfile: madeFile('native.js'),
    bundle: true,
    format: 'iife',
    globalName: 'made',
    // The function that this becomes gives `made.native`.
    footer: { js: 'return made.native;' },
    define: { 'import.meta.url': '""' },
    target: 'node20',
    logLevel: 'error',
  });

export async function prepare(...bundles: Bundle[]) {
  mkdirSync(MADE, { recursive: true });
  await makeNativeHalf();
  for (const platform of new Set(bundles.map((name) => (name === 'release' ? 'android' : name))))
    writeFileSync(madeFile(`${platform}.specs.json`), JSON.stringify(readSpecs(platform)));
  await Promise.all(bundles.map(makeBundle));
}
