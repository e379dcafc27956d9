import { randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { renderAsync } from '@resvg/resvg-js';

import { FONTS } from './lettering';
import { hashOf } from './svg';

const CACHE = path.resolve('.cache/pictures');

const underWay = new Map<string, Promise<Buffer>>();

/** Other back ends read the same folder, so a file gets its name only once it is whole. */
async function keep(file: string, png: Buffer) {
  const draft = `${file}.${randomUUID()}`;
  await mkdir(CACHE, { recursive: true });
  await writeFile(draft, png);
  await rename(draft, file);
}

async function draw(svg: string, file: string) {
  const png = (await renderAsync(svg, { font: FONTS })).asPng();
  await keep(file, png).catch((error: Error) => console.warn(`A picture could not be kept: ${error.message}`));
  return png;
}

/** Draws a document once. The cache goes by its content, so a changed drawing never meets an old file. */
export function render(svg: string) {
  const file = path.join(CACHE, `${hashOf(svg)}.png`);
  const png =
    underWay.get(file) ??
    readFile(file)
      .catch(() => draw(svg, file))
      .finally(() => underWay.delete(file));
  underWay.set(file, png);
  return png;
}
