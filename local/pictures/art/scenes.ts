import { between, chance } from '../chance';
import { CREAM, darker, GOLD, INK, lighter, mix, paletteFor, type Palette } from '../palettes';
import type { Scene } from '../subjects';
import {
  blend,
  box,
  disc,
  glow,
  ground,
  layers,
  line,
  oval,
  ovalOutline,
  path,
  place,
  times,
  within,
  type Frame,
} from '../svg';
import { dune, foliage, halo, table, wall } from './backdrops';
import { brass, bubble, candle, coin, PACKS, plinth, present, rounded, shadow, sparkle, towels, vase } from './objects';
import { figure, person, personFor } from './person';
import { bloom, frond, sprig } from './plants';
import { kitchen } from './rooms';

type Draw = (frame: Frame, palette: Palette, key: string) => string;

const garden: Draw = (frame, palette, key) =>
  wall(frame, palette) + halo(frame, palette, key) + foliage(frame, palette, key);
const shelf: Draw = (frame, palette, key) =>
  wall(frame, palette) + halo(frame, palette, key) + table(frame, 92, palette);
const sparkles = () => sparkle(-128, -92, 13) + sparkle(-106, -118, 6) + sparkle(134, -50, 9);

const closeUp =
  (scale: number, x: number, y: number, after: 'lips' | 'lashes'): Draw =>
  (frame, palette, key) =>
    garden(frame, palette, key) +
    place(
      { scale, turn: -7 },
      place({ x, y }, person(personFor(key, palette.deep, { after, hair: 'waves', tilt: 0 }))),
    ) +
    place({ x: -196, y: 132, scale: 1.3 }, bloom(palette.mid)) +
    place({ x: -112, y: 186, scale: 0.8, turn: 20 }, bloom(palette.accent));

const bankCard = (from: string, to: string) =>
  layers(
    glow(8, 26, 150, 90, INK, 0.2),
    box(-110, -68, 220, 136, blend('slanted', from, to), 13),
    path('M-110 30C-40-10 20 70 110 0V55Q110 68 97 68H-97Q-110 68-110 55Z', CREAM, 0.14),
    box(-88, -24, 32, 24, brass(), 5),
    times(16, (i) => disc(-85 + i * 8 + Math.floor(i / 4) * 9, 26, 2.4, CREAM)),
    sparkle(80, -40, 13),
  );

const SCENE_ART: Record<Scene, Draw> = {
  face: (frame, palette, key) =>
    garden(frame, palette, key) +
    place(
      { y: -24, scale: 1.05 },
      person(
        personFor(key, palette.deep, {
          hasEyesClosed: chance(`eyes ${key}`) < 0.4,
          isSmiling: chance(`smile ${key}`) < 0.5,
        }),
      ),
    ),
  friends: (frame, palette, key) =>
    layers(
      garden(frame, palette, key),
      place(
        { x: -88, y: -30, scale: 0.88 },
        person(personFor(key, palette.deep, { tilt: 7, isSmiling: true, dress: 'wrap' })),
      ),
      place(
        { x: 84, y: -12, scale: 0.88 },
        person(personFor(key, CREAM, { tilt: -8, isSmiling: true, hasEyesClosed: true, dress: 'sweater' }, 3)),
      ),
    ),
  couple: (frame, palette, key) =>
    layers(
      kitchen(frame, palette),
      place(
        { x: 72, y: -32, scale: 0.8 },
        person(personFor(key, palette.leaf, { tilt: -5, isSmiling: true, isMan: true }, 2)),
      ),
      place(
        { x: -68, y: -6, scale: 0.76 },
        person(personFor(key, palette.mid, { tilt: 8, isSmiling: true, dress: 'wrap' })),
      ),
    ),
  consultation: (frame, palette, key) =>
    layers(
      garden(frame, palette, key),
      place(
        { x: 96, y: -44, scale: 0.8 },
        person(personFor(key, palette.mid, { tilt: -6, isSmiling: true, dress: 'coat', hair: 'bun' }, 2)),
      ),
      place({ x: 128, y: 164, turn: 10 }, box(-42, -54, 84, 120, palette.deep, 8), sparkle(0, -6, 12, GOLD)),
      place({ x: -88, y: -8, scale: 0.86 }, person(personFor(key, palette.deep, { tilt: 5, isSmiling: true }))),
    ),
  lips: closeUp(3, 0, -44, 'lips'),
  eye: closeUp(3.4, 0, -2, 'lashes'),
  body: (frame, palette, key) =>
    garden(frame, palette, key) + place({ turn: 4, scale: frame.y / 196 }, figure(personFor(key, palette.deep))),
  mirror: (frame, palette, key) =>
    layers(
      wall(frame, palette),
      table(frame, 132, palette),
      place({ y: 158 }, shadow(70), oval(0, -3, 48, 7, brass()), box(-4, -50, 8, 46, brass())),
      oval(0, -22, 122, 142, brass()),
      within(
        ovalOutline(0, -22, 116, 136),
        disc(0, -22, 140, blend('down', palette.pale, palette.accent)),
        place({ y: -34, scale: 0.78 }, person(personFor(key, palette.deep, { isSmiling: true }))),
        path('M-130-20L20-170H56L-130 16Z', '#fff', 0.16),
      ),
      place({ x: -186, y: 160, scale: 0.95 }, vase(CREAM, palette.leaf)),
      place({ x: 164, y: 156, scale: 0.72 }, PACKS.dropper(palette)),
      place({ x: 216, y: 170, scale: 0.65 }, PACKS.jar(palette)),
    ),
  spa: (frame, palette, key) =>
    layers(
      garden(frame, palette, key),
      place(
        { y: -4, scale: 0.92 },
        person(personFor(key, CREAM, { hair: 'towel', dress: 'wrap', hasEyesClosed: true })),
      ),
      table(frame, 166, palette),
      place({ x: -178, y: 184, scale: 0.9 }, towels(palette.soft)),
      place({ x: 172, y: 184 }, candle(palette.mid)),
      place({ x: 222, y: 172, scale: 0.42 }, bloom(palette.accent)),
    ),
  skincare: (frame, palette, key) =>
    shelf(frame, palette, key) +
    place(
      { isFlipped: chance(`order ${key}`) < 0.5 },
      place({ x: -186, y: 116, scale: 0.95 }, vase(CREAM, palette.leaf)),
      place({ x: 10, y: 84 }, plinth(220, 36, palette.soft)),
      place({ x: -36, y: 86 }, PACKS.pump(palette)),
      place({ x: 48, y: 88 }, PACKS.dropper(palette)),
      place({ x: 158, y: 134 }, PACKS.tube(palette)),
      place({ x: -92, y: 156, scale: 0.9 }, PACKS.jar(palette)),
      place({ x: 100, y: 146, scale: 0.45 }, bloom(palette.accent)),
    ),
  botanical: (frame, palette, key) =>
    layers(
      garden(frame, palette, key),
      times(7, (i) =>
        place(
          { y: 70, turn: (i - 3) * 32 + between(`${key}${i}`, -8, 8), scale: 0.85, isFlipped: i < 3 },
          sprig(darker(palette.leaf, (i % 2) * 0.2), i % 2 ? 'round' : 'olive'),
        ),
      ),
      place({ x: 82, y: -22, scale: 0.95, turn: 30 }, bloom(palette.accent)),
      place({ x: -92, y: 62, scale: 0.85 }, bloom(palette.soft)),
      place({ x: 66, y: 86, scale: 0.7 }, bloom(CREAM)),
      place({ x: -14, y: 8, scale: 1.4 }, bloom(palette.mid)),
    ),
  water: (frame, palette, key) => {
    const drop = 'M0-130C22-84 68-42 68 6A68 68 0 0 1-68 6C-68-42-22-84 0-130Z';
    return layers(
      ground(frame, blend('down', palette.pale, palette.soft, palette.mid)),
      glow(0, -20, 240, 200, CREAM, 0.6),
      times(8, (i) =>
        line(ovalOutline(0, 116, 36 + i * i * 5 + i * 22, 6 + i * i + i * 4), CREAM, 2 - i * 0.15, 0.8 - i * 0.08),
      ),
      times(14, (i) =>
        bubble(
          (i % 2 ? 1 : -1) * (96 + i * 15),
          between(`${key} ${i}`, -170, 70),
          between(`${key} r${i}`, 6, 26),
          palette.mid,
        ),
      ),
      path(drop, blend('slanted', CREAM, palette.soft, palette.mid)),
      within(drop, glow(14, 56, 60, 34, CREAM, 0.85), glow(-10, -40, 40, 70, palette.mid, 0.4)),
      line(drop, '#fff', 1.2, 0.8),
      line('M-50 8Q-52-18-30-50', '#fff', 6, 0.8),
    );
  },
  sun: (frame, palette, key) =>
    layers(
      ground(frame, blend('down', palette.soft, lighter(palette.accent, 0.5), palette.accent)),
      times(4, (i) => disc(20, -14, 190 - i * 32, CREAM, 0.16)),
      disc(20, -14, 72, blend('down', CREAM, lighter(palette.accent, 0.4))),
      dune(frame, 36, 30, lighter(palette.mid, 0.35)),
      dune(frame, 130, 50, palette.mid),
      dune(frame, 124, 160, mix(palette.mid, palette.deep, 0.55)),
      foliage(frame, { ...palette, leaf: mix(palette.leaf, palette.deep, 0.6) }, key),
    ),
  gift: (frame, palette, key) =>
    layers(
      shelf(frame, palette, key),
      place({ x: -130, y: 116, turn: -34, scale: 0.85, isFlipped: true }, sprig(palette.leaf)),
      place({ x: 124, y: 116, turn: 18, scale: 0.7 }, frond(palette.leaf)),
      place({ x: -8, y: 116, scale: 1.2 }, present(mix(palette.mid, palette.deep, 0.5), CREAM)),
      place({ x: 124, y: 142, scale: 0.62 }, present(CREAM, GOLD)),
      place({ x: -124, y: 116, scale: 0.62 }, bloom(palette.accent)),
      sparkles(),
    ),
  rewards: (frame, palette, key) =>
    layers(
      garden(frame, palette, key),
      place({ y: 112 }, plinth(250, frame.y, palette.soft)),
      times(3, (pile) =>
        times([4, 7, 3][pile]!, (i) =>
          place({ x: (pile - 1) * 74 + (i % 2) * 3, y: 114 - i * 11 }, box(-33, -10, 66, 10, brass(), 3)),
        ),
      ),
      coin(0, -40, 58),
      coin(-96, 6, 28),
      coin(98, 20, 22),
      coin(86, -104, 16),
      sparkles(),
    ),
  payment: (frame, palette, key) =>
    layers(
      garden(frame, palette, key),
      place({ x: 34, y: -38, turn: 10 }, bankCard(palette.soft, palette.mid)),
      place({ x: -20, y: 28, turn: -9, scale: 1.08 }, bankCard(mix(palette.mid, palette.deep, 0.4), palette.deep)),
      coin(122, 84, 30),
      sparkles(),
    ),
  calendar: (frame, palette, key) =>
    layers(
      shelf(frame, palette, key),
      place({ x: -178, y: 128, scale: 0.9 }, vase(palette.mid, palette.leaf)),
      place({ y: 122 }, shadow(150)),
      path('M96-100L128 118H90Z', darker(palette.soft, 0.2)),
      box(-108, -104, 212, 226, CREAM, 9),
      path('M-108-56V-95Q-108-104-99-104H95Q104-104 104-95V-56Z', palette.deep),
      times(6, (i) => box(-80 + i * 30, -115, 6, 24, brass(), 3)),
      times(26, (i) => disc(-77 + (i % 6) * 30, -28 + Math.floor(i / 6) * 30, 5, palette.soft)),
      disc(13, 32, 17, palette.mid),
      line('M5 32L11 38L21 26', CREAM, 3),
      place(
        { x: 172, y: 140 },
        shadow(36),
        line(ovalOutline(28, -28, 12), CREAM, 5),
        box(-26, -52, 52, 52, rounded(CREAM), 12),
      ),
    ),
};

export const scene = (frame: Frame, name: Scene, key: string) =>
  SCENE_ART[name](frame, paletteFor(key, name), `${name} ${key}`);
