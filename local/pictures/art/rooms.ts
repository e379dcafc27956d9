import { chance } from '../chance';
import { fitted, text } from '../lettering';
import { CREAM, darker, GOLD, INK, lighter, mix, paletteFor, type Palette } from '../palettes';
import type { Room } from '../subjects';
import {
  archOutline,
  blend,
  box,
  disc,
  glow,
  ground,
  layers,
  line,
  mirrored,
  oval,
  ovalOutline,
  path,
  place,
  times,
  within,
  type Frame,
} from '../svg';
import { dune } from './backdrops';
import { practiceMark } from './logos';
import { brass, candle, PACKS, rounded, shadow, towels, vase } from './objects';
import { frond } from './plants';

const OAK = '#cfa57c';
const FLOOR = 104;

const shell = (frame: Frame, { pale, soft }: Palette) =>
  layers(
    ground(frame, blend('across', pale, mix(pale, soft, 0.5), soft)),
    box(-frame.x, FLOOR, 2 * frame.x, frame.y, blend('down', lighter(OAK, 0.3), lighter(OAK, 0.65))),
    times(31, (i) => line(`M${(i - 15) * 44} ${FLOOR}l${(i - 15) * 120} 400`, OAK, 0.8, 0.45)),
    box(-frame.x, FLOOR - 8, 2 * frame.x, 8, CREAM),
    path(`M-230 ${FLOOR + 8}H-120L90 ${FLOOR + 130}H-110Z`, CREAM, 0.35),
  );

function gardenWindow(x: number, { soft, accent, leaf }: Palette) {
  const outline = archOutline(0, -150, 112, 66);
  const view = { x: 60, y: 70 };
  return place(
    { x },
    glow(0, -30, 150, 190, '#fff', 0.7),
    path(outline, blend('down', lighter(soft, 0.2), CREAM, accent)),
    within(
      outline,
      disc(20, -34, 20, '#fff', 0.9),
      dune(view, 30, 8, lighter(leaf, 0.55)),
      dune(view, 56, 34, lighter(leaf, 0.25)),
    ),
    line(`${outline}M0-150V66M-56-94H56M-56-14H56`, '#fff', 3.5),
    box(-64, 66, 128, 6, '#fff', 2),
  );
}

const pendant = (x: number, y: number) =>
  place(
    { x, y },
    line('M0 0V-600', darker(GOLD, 0.2), 1),
    glow(0, 14, 54, 54, '#fff3d0', 0.75),
    disc(0, 14, 15, blend('down', '#fff', '#fde9c4')),
    box(-5, -5, 10, 7, brass(), 2),
  );

const palm = (x: number, y: number, { leaf }: Palette, scale = 1) =>
  place(
    { x, y, scale },
    times(5, (i) =>
      place(
        { y: -40, turn: (i - 2) * 13, scale: 0.62 - Math.abs(i - 2) * 0.09, isFlipped: i < 2 },
        frond(darker(leaf, (i % 3) * 0.13)),
      ),
    ),
    shadow(40),
    path('M-27-52H27L21-5Q20 0 14 0H-14Q-20 0-21-5Z', rounded(CREAM)),
  );

const stockedShelf = (x: number, y: number, palette: Palette, first: number) =>
  place(
    { x, y },
    times(4, (i) =>
      place(
        { x: i * 23 - 34, scale: 0.21 },
        [PACKS.pump, PACKS.jar, PACKS.dropper, PACKS.tube][(i + first) % 4]!(palette),
      ),
    ),
    box(-50, 0, 100, 4, OAK, 1),
  );

const niche = (x: number, palette: Palette) =>
  path(archOutline(x, -146, 104, 48), blend('down', mix(palette.soft, palette.mid, 0.55), palette.soft)) +
  glow(x, -100, 50, 44, '#fff3d0', 0.5) +
  times(3, (i) => stockedShelf(x, -62 + i * 54, palette, i));

const ROOM_ART: Record<Room, (frame: Frame, palette: Palette, name: string) => string> = {
  reception: (frame, palette, name) =>
    layers(
      shell(frame, palette),
      path(archOutline(0, -176, 226, FLOOR), blend('down', mix(palette.mid, palette.deep, 0.35), palette.deep)),
      place({ y: -86, scale: 0.55 }, practiceMark(name, lighter(GOLD, 0.4))),
      place({ y: -36 }, fitted(150, 17, text(name, { face: 'serif', size: 20, fill: CREAM }))),
      gardenWindow(-204, palette),
      niche(200, palette),
      pendant(-124, -128),
      pendant(126, -128),
      place({ y: 140 }, shadow(190)),
      box(-138, 40, 276, 100, rounded(lighter(OAK, 0.15)), 10),
      times(33, (i) => line(`M${i * 8 - 128} 46V136`, darker(OAK, 0.3), 1, 0.3)),
      box(-146, 31, 292, 12, CREAM, 6),
      place({ x: -116, y: 31, scale: 0.27 }, vase(CREAM, palette.leaf)),
      place({ x: 76, y: 31 }, box(-3, -12, 6, 12, '#cfc8c4'), box(-24, -40, 48, 31, rounded('#e9e4e0'), 3)),
      palm(-280, 156, palette, 0.85),
    ),
  lounge: (frame, palette) =>
    layers(
      shell(frame, palette),
      gardenWindow(-196, palette),
      times(2, (i) =>
        place(
          { x: i * 100 - 34, y: -76 },
          box(-42, -54, 84, 108, GOLD, 2),
          box(-40, -52, 80, 104, CREAM),
          i
            ? place({ x: -8, y: 42, scale: 0.27 }, frond(palette.leaf))
            : path(archOutline(-4, -22, 44, 36), palette.mid) + disc(12, -22, 17, palette.accent, 0.85),
        ),
      ),
      oval(16, 156, 220, 32, CREAM, 0.85),
      place({ x: 16, y: 130 }, shadow(180), mirrored(box(112, -14, 5, 16, brass()))),
      times(6, (i) => box(-110 + i * 42, 6, 43, 84, rounded(palette.mid), 20)),
      box(-118, 76, 268, 42, blend('down', lighter(palette.mid, 0.25), darker(palette.mid, 0.12)), 16),
      place({ x: 16 }, mirrored(box(118, 48, 32, 70, rounded(palette.mid), 16))),
      place({ x: -68, y: 56, turn: -10 }, box(-23, -23, 46, 46, CREAM, 10)),
      place({ x: 100, y: 56, turn: 12 }, box(-23, -23, 46, 46, palette.accent, 10)),
      place(
        { x: 10, y: 174 },
        shadow(60),
        box(-26, -40, 52, 40, rounded(OAK), 4),
        oval(0, -42, 68, 9, lighter(OAK, 0.4)),
      ),
      place({ x: 28, y: 132, scale: 0.36 }, candle(CREAM)),
      place({ x: -14, y: 132, scale: 0.27 }, vase(palette.deep, palette.leaf)),
      pendant(172, -118),
      palm(244, 140, palette),
    ),
  treatment: (frame, palette) =>
    layers(
      shell(frame, palette),
      gardenWindow(-30, palette),
      niche(-196, palette),
      disc(176, -66, 50, brass()),
      disc(176, -66, 47, blend('slanted', '#fff', palette.soft)),
      box(116, 30, 140, 84, rounded(palette.mid), 5),
      line('M186 36V108M178 62V78M194 62V78', lighter(GOLD, 0.4), 1.5),
      box(112, 24, 148, 8, CREAM, 3),
      place({ x: 150, y: 24, scale: 0.34 }, towels(palette.soft)),
      place({ x: 226, y: 24, scale: 0.34 }, vase(CREAM, palette.leaf)),
      line('M-146 136V-40Q-146-84-96-78', darker(GOLD, 0.1), 3),
      oval(-146, 137, 20, 4, brass()),
      glow(-84, -44, 60, 60, '#fff3d0', 0.7),
      place({ x: -86, y: -74, turn: -18 }, path('M-24 8A24 20 0 0 1 24 8Z', brass())),
      place(
        { y: 160 },
        shadow(150),
        box(-64, -10, 128, 10, rounded('#ded6d0'), 5),
        box(-28, -64, 56, 56, rounded('#ded6d0')),
      ),
      line('M-112 24L-54 88H56L138 108', darker(palette.soft, 0.18), 30),
      line('M-110 17L-52 80H58L140 100', '#fff', 26),
      line('M-108-2L-92 16', palette.soft, 19),
      path('M22 66H60L84 72L76 122L20 114Z', blend('down', palette.mid, mix(palette.mid, palette.deep, 0.5))),
      palm(-276, 164, palette, 0.9),
    ),
  storefront: (frame, palette, name) =>
    layers(
      ground(frame, blend('down', palette.pale, palette.soft)),
      times(21, (i) => line(`M${-frame.x} ${i * 26 - 400}H${frame.x}`, palette.mid, 0.8, 0.2)),
      box(-frame.x, 140, 2 * frame.x, frame.y, blend('down', '#d8cdc4', '#efe7df')),
      box(-214, -132, 428, 274, blend('down', mix(palette.deep, palette.mid, 0.3), palette.deep)),
      box(-224, -142, 448, 12, CREAM, 2),
      place({ y: -100 }, fitted(300, 28, text(name, { face: 'serif', size: 30, fill: lighter(GOLD, 0.55) }))),
      mirrored(
        box(66, -50, 128, 152, blend('down', '#ffe9c2', CREAM), 2),
        stockedShelf(130, 34, palette, 0),
        stockedShelf(130, 88, palette, 2),
        box(66, -26, 128, 14, INK, 0, 0.1),
        times(8, (i) => path(`M${66 + i * 16} -68h16L${76 + i * 18} -28a9 9 0 0 1-18 0Z`, i % 2 ? CREAM : palette.mid)),
        palm(258, 158, palette, 0.68),
      ),
      path(archOutline(0, -62, 88, 140), blend('down', '#ffe9c2', CREAM, palette.soft)),
      line(`${archOutline(0, -62, 88, 140)}M0-18V140M-44-18H44M-7 50V76M7 50V76`, GOLD, 3),
      line(ovalOutline(0, -39, 9), GOLD, 1.5),
      box(-60, 140, 120, 9, CREAM, 2),
    ),
};

export function room(frame: Frame, name: Room, practice: string) {
  const hasLettering = name === 'reception' || name === 'storefront';
  const isFlipped = !hasLettering && chance(`${name} ${practice}`) < 0.5;
  return place({ isFlipped }, ROOM_ART[name](frame, paletteFor(practice), practice));
}

export const kitchen = (frame: Frame, palette: Palette) =>
  layers(
    shell(frame, palette),
    gardenWindow(-214, palette),
    times(2, (row) =>
      place(
        { x: 222, y: row * 62 - 76 },
        times(3, (i) =>
          box(
            i * 34 - 46,
            -22 - ((i + row) % 2) * 12,
            25,
            22 + ((i + row) % 2) * 12,
            rounded([CREAM, palette.mid, palette.accent][(i + row) % 3]!),
            6,
          ),
        ),
        box(-60, 0, 120, 5, OAK, 1),
      ),
    ),
    box(-frame.x, 84, 2 * frame.x, frame.y, lighter(palette.leaf, 0.3)),
    box(-frame.x, 76, 2 * frame.x, 10, CREAM),
    place({ x: -226, y: 76, scale: 0.45 }, vase(palette.mid, palette.leaf)),
    place(
      { x: 226, y: 76 },
      times(3, (i) => disc(i * 18 - 18, -24 - (i % 2) * 6, 11, '#eda955')),
      path('M-36-22H36Q32 0 12 0H-12Q-32 0-36-22Z', rounded(CREAM)),
    ),
    pendant(-126, -150),
    pendant(140, -164),
  );
