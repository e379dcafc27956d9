import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { exportApp } from '../scripts/expo';

/** One build serves all workers. Set DIST to a built app to leave this step out. */
export default async function buildApp() {
  if (process.env.DIST) return undefined;
  const folder = mkdtempSync(path.join(tmpdir(), 'vesk-journeys-'));
  const remove = () => rmSync(folder, { recursive: true });
  await exportApp(['web'], folder).catch((error) => {
    remove();
    throw error;
  });
  process.env.DIST = folder;
  return remove;
}
