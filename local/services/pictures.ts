import { createHash } from 'node:crypto';

import type { Call, Service } from '../http';

const WIDTH = 1600;
const RATIO = 16 / 10;

const skies = [
  ['#F5E0D8', '#D09284'],
  ['#FBF6F5', '#C98373'],
  ['#EFE1DD', '#9A6B5E'],
  ['#F9F3F1', '#E0AFA4'],
  ['#F1E0D9', '#824F45'],
];

// Line drawings on 100 by 100: a face, a leaf, waves.
const motifs = [
  'M86 99c-6-9-8-19-9.5-29c-1.5-7-10-12-10.5-20c-.5-7.5 7-10 10-5c2.5 5-2.5 11-7 14.5c7 8.5 20 4.5 23.5-11.5c4.5-21-8.5-42-30.5-42c-14 2-22 12-23 24c-.5 6-2 9-5 14c-3 5-7 9-7 11.5c0 2.5 4 3 8 3c-1 2.5-4 3.5-4 6c0 1.5 3 2 5 2.3c-2 .7-4 2.2-3.5 4.7c.5 2 3.5 2.5 3.5 4.5c-.5 3-1 5 .5 8c2.5 5 9.5 4.5 15.5 2c6-2.5 9-4 10 0c1 5 0 9-2 13',
  'M50 96C50 70 50 50 50 26M50 70C34 66 24 54 22 38C40 40 50 52 50 70M50 58C64 54 74 42 76 26C60 28 50 40 50 58M50 26C44 18 44 10 50 2C56 10 56 18 50 26',
  'M6 38C20 24 34 24 48 38C62 52 76 52 94 38M6 54C20 40 34 40 48 54C62 68 76 68 94 54M6 70C20 56 34 56 48 70C62 84 76 84 94 70',
];

/** Draws a picture of its own for every address, always the same, in the size that the address asks for. */
function drawPicture(address: string) {
  const asked = (name: string) => Number(new RegExp(`(?:^|[,/])${name}_([\\d.]+)`).exec(address)?.[1]) || undefined;
  const [, across, down = 1] = /[,/]ar_([\d.]+)(?::([\d.]+))?/.exec(address) ?? [];
  const ratio = Number(across) / Number(down) || RATIO;
  const width = asked('w') ?? WIDTH;
  const height = Math.round(asked('h') ?? width / ratio);

  // The file's name decides what is drawn, so that all renditions of a picture look alike.
  const file = address
    .split('/')
    .at(-1)!
    .replace(/\.\w+$/, '');
  const [hue = 0, motif = 0, x = 0, y = 0] = createHash('sha256').update(file).digest();
  const [light, dark] = skies[hue % skies.length]!;
  const size = Math.min(width, height);
  const scale = (size * 0.62) / 100;

  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
<linearGradient id="sky" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
<rect width="100%" height="100%" fill="url(#sky)"/>
<circle cx="${(x * width) / 255}" cy="${(y * height) / 255}" r="${size * 0.55}" fill="#fff" fill-opacity=".18"/>
<circle cx="${width - (y * width) / 255}" cy="${height * 0.9}" r="${size * 0.4}" fill="${dark}" fill-opacity=".25"/>
<path transform="translate(${width / 2 - scale * 50} ${height / 2 - scale * 50}) scale(${scale})" d="${motifs[motif % motifs.length]}" fill="none" stroke="#fff" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`;
}

const answer = ({ path }: Call) => ({
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=31536000, immutable' },
  body: drawPicture(decodeURIComponent(path)),
});

export const service: Service = {
  routes: [
    { path: 'GET /image/upload/*', answer },
    { path: 'GET /:account/image/upload/*', answer },
    { path: 'GET /placeholder-promotion.png', answer },
  ],
};
