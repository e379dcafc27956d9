import { darker, GOLD, lighter, mix } from '../palettes';
import { blend, disc, layers, line, oval, path, place, times } from '../svg';

// Plants grow upwards from the origin.

const LEAVES = {
  olive: (colour: string) =>
    path('M0 0C-15-16-13-44 0-66C13-44 15-16 0 0Z', colour) +
    path('M0 0C15-16 13-44 0-66Z', darker(colour, 0.25), 0.35),
  round: (colour: string) =>
    path('M0 0C-26-10-24-42 0-46C24-42 26-10 0 0Z', colour) + line('M0-2V-34', lighter(colour, 0.5), 0.8, 0.6),
};

/** A branch about 270 high that bends to the right. */
export function sprig(colour: string, leaf: keyof typeof LEAVES = 'olive') {
  const leafAt = (i: number) => {
    const along = 0.2 + i * 0.08;
    const side = i === 10 ? 0 : i % 2 ? 1 : -1;
    return place(
      { x: 44 * along ** 2, y: -220 * along, turn: along * 22 + side * (56 - i * 2), scale: 1.05 - i * 0.03 },
      LEAVES[leaf](lighter(colour, (i % 3) * 0.13)),
    );
  };
  return line('M0 0Q0-110 44-220', darker(colour, 0.2), 2) + times(11, leafAt);
}

/** A palm leaf about 320 high that bends to the right. */
export function frond(colour: string) {
  const pair = (i: number) => {
    const along = 0.2 + i * 0.057;
    const blade = path('M0 0C-9-30-6-70 6-104C8-70 8-30 0 0Z', colour);
    const at = { x: 70 * along ** 2, y: -270 * along, scale: 0.55 + 0.5 * Math.sin(along * 3) };
    const spread = 66 - i * 3.7;
    return (
      place({ ...at, turn: along * 27 + spread }, blade) +
      place({ ...at, turn: along * 27 - spread, isFlipped: true }, blade)
    );
  };
  return line('M0 0Q0-135 70-270', colour, 2.5) + times(15, pair);
}

/** An open flower around the origin, about 60 in radius. */
export function bloom(colour: string) {
  const petal = 'M0 0C-30-14-38-48-16-58C-8-62-4-58 0-60C8-64 18-60 22-54C36-38 24-12 0 0Z';
  const ring = (count: number, scale: number, turn: number, light: number) =>
    times(count, (i) =>
      place(
        { scale, turn: turn + (i * 360) / count },
        path(petal, blend('down', lighter(colour, light + 0.25), mix(colour, '#8a3b3b', 0.18))),
        line(petal, lighter(colour, 0.8), 0.7, 0.6),
      ),
    );
  return layers(
    ring(7, 1, 0, 0.1),
    ring(6, 0.72, 24, 0.28),
    ring(5, 0.45, 8, 0.45),
    disc(0, 0, 8, darker(GOLD, 0.15)),
    times(13, (i) => place({ turn: i * 27.7 }, oval(0, -9 - (i % 2) * 3, 1.5, 2.2, lighter(GOLD, 0.3)))),
  );
}
