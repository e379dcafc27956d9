import { createIcon, INK } from './createIcon';

const BLACK = '#090909';
const RED = '#DE3B2D';
const cutOut = { fillRule: 'evenodd' } as const;

const ring = (centre: number, radius: number) =>
  `M${centre - radius} ${centre}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

export const GiftCardPlusIcon = createIcon({ size: [14, 14], frame: [14, 14], color: BLACK }, [
  { fill: INK, d: 'M6.25 0h1.5v6.25H14v1.5H7.75V14h-1.5V7.75H0v-1.5h6.25z' },
]);

export const CirclePlusIcon = createIcon({ size: [18, 18], frame: [18, 18], color: BLACK }, [
  { stroke: INK, strokeWidth: 1.25, d: `${ring(9, 7.5)}M9 5.75v6.5M5.75 9h6.5` },
]);

export const CreditCardIcon = createIcon({ size: [20, 20], frame: [20, 20], color: BLACK }, [
  { stroke: INK, strokeWidth: 1.25, d: 'M4 4h12a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z' },
  { fill: INK, d: 'M2 7h16v2.5H2z' },
]);

export const ValidationError = createIcon({ size: [16, 16], frame: [16, 16], root: { ...cutOut, fill: RED } }, [
  { d: `${ring(8, 7)}M7.25 4.25v4.75h1.5V4.25zM7.25 10.25v1.5h1.5v-1.5z` },
]);

export const CircleCheckIconSolid = createIcon({ size: [24, 24], frame: [24, 24], color: '#0B8923', root: cutOut }, [
  { fill: INK, d: `${ring(12, 10)}M10 14.6l-3.2-3.2l-1.05 1.05L10 16.7l7.9-7.9l-1.05-1.05z` },
]);

export const GiftIcon3 = createIcon({ size: [20, 20], frame: [20, 20], color: BLACK }, [
  {
    stroke: INK,
    strokeWidth: 1.25,
    d: 'M2.5 6.7h15V10h-15zM4.2 10v5.8a1.7 1.7 0 0 0 1.7 1.7h8.2a1.7 1.7 0 0 0 1.7-1.7V10',
  },
  {
    stroke: INK,
    strokeWidth: 1.25,
    d: 'M10 17.5V6.7C9.2 4 7.9 2.5 6.2 2.5a2.1 2.1 0 0 0 0 4.2M10 6.7c.8-2.7 2.1-4.2 3.8-4.2a2.1 2.1 0 0 1 0 4.2',
  },
]);

export const TrashCanIcon3 = createIcon({ size: [20, 20], frame: [20, 20], color: RED, root: cutOut }, [
  {
    fill: INK,
    d: 'M7.5 2.5h5v1h4v1.5h-1v11a1.5 1.5 0 0 1-1.5 1.5H6A1.5 1.5 0 0 1 4.5 16V5h-1V3.5h4zM7.7 7v7H9V7zM11 7v7h1.3V7z',
  },
]);
