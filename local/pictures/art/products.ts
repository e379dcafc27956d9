import { pick } from '../chance';
import { CREAM, PALETTES } from '../palettes';
import type { Brand } from '../subjects';
import { layers, place, type Frame } from '../svg';
import { halo, table, wall } from './backdrops';
import { wordmark } from './logos';
import { carton, PACKS, plinth } from './objects';
import { sprig } from './plants';

const PACKS_OF: Partial<Record<Brand, (keyof typeof PACKS)[]>> = {
  serevo: ['vial'],
  fenwyn: ['vial'],
  ondira: ['vial'],
  solvique: ['vial'],
  velistra: ['wand'],
  zephro: ['handpiece'],
  tenvara: ['handpiece'],
  lustrik: ['handpiece'],
  aubrine: ['jar'],
};

export function product(frame: Frame, brand: Brand, key: string) {
  const palette = PALETTES[brand];
  const pack = pick(`pack ${key}`, PACKS_OF[brand] ?? (['dropper', 'jar', 'tube', 'pump'] as const));
  return layers(
    wall(frame, palette),
    halo(frame, palette, `${brand} ${key}`),
    table(frame, 116, palette),
    place({ x: -96, y: 116, turn: -14, scale: 0.85, isFlipped: true }, sprig(palette.leaf)),
    place({ y: 104 }, plinth(280, 40, palette.soft)),
    place({ x: -40, y: 104, scale: 1.08 }, carton(palette, wordmark(brand, CREAM, 50, 20))),
    place({ x: 70, y: 111, scale: 1.08 }, PACKS[pack](palette, wordmark(brand, palette.deep, 46, 18))),
  );
}
