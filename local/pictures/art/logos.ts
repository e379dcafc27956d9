import { VESK_LOGO_OUTLINE } from '../../../src/assets/icons/veskLogoOutline';
import { pick } from '../chance';
import { fitted, text, type Lettering } from '../lettering';
import { CREAM, mix, paletteFor } from '../palettes';
import type { Brand } from '../subjects';
import { blend, box, ground, line, mirrored, ovalOutline, path, place, times, type Frame } from '../svg';

const WORDMARKS: Record<Exclude<Brand, 'vesk'>, Lettering & { name: string; below?: string }> = {
  kestrin: { name: 'KESTRIN', face: 'serif', spacing: 0.14 },
  serevo: { name: 'SEREVO', face: 'bold', spacing: 0.06, below: 'COSMETIC' },
  ondira: { name: 'ONDIRA', face: 'serif', spacing: 0.08, below: 'FILLERS' },
  fenwyn: { name: 'fenwyn', face: 'bold', spacing: -0.02 },
  velistra: { name: 'Velistra', face: 'italic' },
  zephro: { name: 'zephro', face: 'sans', spacing: 0.03 },
  tenvara: { name: 'TENVARA', face: 'bold', spacing: 0.02 },
  aubrine: { name: 'Aubrine', face: 'italic', spacing: 0.02 },
  lustrik: { name: 'LUSTRIK', face: 'sans', spacing: 0.16 },
  epivance: { name: 'Epivance', face: 'serif' },
  solvique: { name: 'SOLVIQUE', face: 'sans', spacing: 0.08, below: 'BY ONDIRA' },
};

export function wordmark(brand: Brand, fill: string, width: number, height: number) {
  if (brand === 'vesk') return fitted(width, height * 1.2, path(VESK_LOGO_OUTLINE, fill));
  const { name, below, ...lettering } = WORDMARKS[brand];
  const second = below ? text(below, { face: 'bold', spacing: 0.28, size: 30, y: 50, fill }) : '';
  return fitted(width, height, text(name, { ...lettering, size: 100, fill }) + second);
}

/** The badge of Zephro's yearly event, which has to be legible at 20 points high. */
export const monthLockup = ({ x, y }: Frame) =>
  box(-x, -y, 2 * x, 2 * y, '#1f66a3', y) +
  fitted(x * 1.66, y * 1.2, text('Zeph Month', { face: 'bold', size: 100, fill: '#ffffff' }));

const PETAL = 'M0 30C-20 10-16-16 0-36C16-16 20 10 0 30Z';

const MARKS = [
  (ink: string) => times(3, (i) => place({ y: 30, turn: (i - 1) * 44 }, place({ y: -30 }, line(PETAL, ink, 3)))),
  (ink: string) =>
    line('M-40 22H40M-20 22A20 20 0 0 1 20 22M-22 33H22', ink, 3) +
    times(7, (i) => place({ y: 20, turn: (i - 3) * 24 }, line('M0-28V-46', ink, 3))),
  (ink: string) => times(6, (i) => place({ turn: i * 60 }, line(ovalOutline(0, -17, 17), ink, 2.5))),
  (ink: string) => mirrored(line('M0-36A28 28 0 0 1 28-8V34H0M0-22A14 14 0 0 1 14-8V34', ink, 3)),
  (ink: string) =>
    line(
      'M0 38V-8M0 22C-22 22-32 8-32-8C-12-8 0 4 0 22C22 22 32 8 32-8C12-8 0 4 0 22M0-8C-12-18-10-30 0-40C10-30 12-18 0-8',
      ink,
      3,
    ),
];

export const practiceMark = (name: string, ink: string) => pick(`mark ${name}`, MARKS)(ink);

export const practiceLogo = ({ x, y }: Frame, name: string, ink: string) =>
  place({ y: -y * 0.36, scale: y / 95 }, practiceMark(name, ink)) +
  place({ y: y * 0.52 }, fitted(x * 1.85, y * 0.5, text(name, { face: 'serif', size: 100, fill: ink })));

export function avatar(frame: Frame, name: string) {
  const { mid, deep } = paletteFor(name);
  const initials = (name.match(/(?<![\p{L}'’])\p{L}/gu) ?? []).slice(0, 2).join('').toUpperCase();
  return (
    ground(frame, blend('slanted', mid, mix(mid, deep, 0.7), deep)) +
    line(ovalOutline(0, 0, 176), CREAM, 3, 0.5) +
    place({ y: -62, scale: 1.65 }, practiceMark(name, CREAM)) +
    place({ y: 72 }, fitted(190, 84, text(initials, { face: 'serif', spacing: 0.08, size: 100, fill: CREAM })))
  );
}
