import { leaves } from './leaf';

type Layer = [distance: number, blur: number, opacity: number];

const levels: Record<'1' | '2' | '3' | '4', Layer[]> = {
  1: [
    [0, 1, 0.13],
    [7, 3, 0.02],
    [4, 2, 0.07],
    [2, 2, 0.11],
  ],
  2: [
    [1, 3, 0.13],
    [5, 10, 0.06],
    [9, 9, 0.05],
    [21, 9, 0.02],
  ],
  3: [
    [2, 5, 0.12],
    [9, 19, 0.05],
    [21, 12, 0.06],
    [37, 15, 0.02],
  ],
  4: [
    [3, 7, 0.04],
    [13, 23, 0.1],
    [30, 18, 0.06],
    [54, 22, 0.02],
  ],
};

function cast(layers: Layer[], x: -1 | 0 | 1, y: -1 | 0 | 1) {
  return layers
    .map(([distance, blur, opacity]) => `${distance * x}px ${distance * y}px ${blur}px 0px rgba(0, 0, 0, ${opacity})`)
    .join(', ');
}

const directions = (layers: Layer[]) => ({
  'Cast down': cast(layers, 0, 1),
  'Cast left': cast(layers, -1, 0),
  'Cast right': cast(layers, 1, 0),
  'Cast up': cast(layers, 0, -1),
});

export const Elevation = leaves('boxShadow', {
  1: cast(levels[1], 0, 1),
  2: cast(levels[2], 0, 1),
  3: cast(levels[3], 0, 1),
  4: cast(levels[4], 0, 1),
  'Level 1': directions(levels[1]),
  'Level 2': directions(levels[2]),
  'Level 3': directions(levels[3]),
  'Level 4': directions(levels[4]),
});
