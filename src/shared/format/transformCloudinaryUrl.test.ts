import { transformCloudinaryUrl } from './transformCloudinaryUrl';

jest.mock('@/services/config/settings', () => ({
  settings: { pictures: { sharedHost: 'https://shared.example', mediaHost: 'https://media.vesk.example' } },
}));

const media = 'https://media.vesk.example/image/upload';

test.each([
  [
    'asks for a width',
    `${media}/v1/header2.png`,
    { width: 640, transformations: ['r_max', ''] },
    `${media}/fl_progressive,w_640,r_max/v1/header2.jpeg`,
  ],
  ['asks for a quality', `${media}/header2.jpg`, { quality: 5 }, `${media}/fl_progressive,q_5/header2.jpg`],
  [
    'moves a picture of the account to its own host',
    'http://shared.example/tremacor/image/upload/a.gif',
    {},
    `${media}/fl_progressive/a.gif`,
  ],
  [
    'keeps the path of another account',
    'https://shared.example/other/image/upload/a.webp',
    {},
    'https://media.vesk.example/other/image/upload/fl_progressive/a.webp',
  ],
  ['reads an address without a scheme', `//media.vesk.example/image/upload/a`, {}, `${media}/fl_progressive/a.jpeg`],
  ['compares extensions by case', `${media}/a.PNG`, {}, `${media}/fl_progressive/a.PNG.jpeg`],
  ['puts the extension behind a query', `${media}/a.png?v=2`, {}, `${media}/fl_progressive/a.png?v=2.jpeg`],
  [
    'leaves other places of the host alone',
    'http://media.vesk.example/logo.png',
    { width: 1 },
    'http://media.vesk.example/logo.png',
  ],
  ['only normalises other hosts', '//elsewhere.example', { width: 1 }, 'https://elsewhere.example/'],
  ['gives back what is no address', 'header2.png', { width: 1 }, 'header2.png'],
  ['gives back nothing for nothing', '', {}, ''],
])('%s', (_, imageURL, asked, expected) => {
  expect(transformCloudinaryUrl({ imageURL, ...asked })).toBe(expected);
});
