import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { exportApp } from './expo';

/** Bundles the app for both kinds of phone, only to see that it can be done. */
const folder = mkdtempSync(path.join(tmpdir(), 'vesk-phones-'));
exportApp(['android', 'ios'], folder)
  .catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  })
  .finally(() => rmSync(folder, { recursive: true }));
