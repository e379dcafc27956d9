import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { PROJECT } from '../../expo';

export const MODULES = path.join(PROJECT, 'node_modules');
export type Platform = 'android' | 'ios';

export const readText = (...parts: string[]) => readFileSync(path.join(...parts), 'utf8');

/** All installed packages, as "name" or "@scope/name". */
export const packages = () =>
  readdirSync(MODULES).flatMap((entry) =>
    entry.startsWith('@') ? readdirSync(path.join(MODULES, entry)).map((name) => `${entry}/${name}`) : [entry],
  );

/** A package's sources for a platform, each as its text. */
export function readSources(name: string, platform: Platform, pattern: RegExp) {
  const folder = path.join(MODULES, name, platform);
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => pattern.test(file) && !/tests?\//i.test(file))
    .map((file) => readText(folder, file));
}
