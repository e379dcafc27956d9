import { createIcon, INK } from './createIcon';

const dot = (x: number) => `M${x - 7 / 6} 8a1.167 1.167 0 1 0 2.334 0a1.167 1.167 0 1 0-2.334 0z`;

export const OverflowIcon = createIcon({ size: [16, 16], frame: [16, 16], color: 'currentColor' }, [
  { fill: INK, d: [4.33, 8, 11.67].map(dot).join('') },
]);

export const GiftIcon2 = createIcon({ size: [16, 16], frame: [16, 16], color: '#090909' }, [
  { stroke: INK, d: 'M2 5.33h12V8H2zM3.33 8v4.67A1.33 1.33 0 0 0 4.67 14h6.66a1.33 1.33 0 0 0 1.34-1.33V8M8 5.33V14' },
  {
    stroke: INK,
    d: 'M8 5.33C7.4 3.3 6.3 2 5 2a1.67 1.67 0 0 0 0 3.33M8 5.33C8.6 3.3 9.7 2 11 2a1.67 1.67 0 0 1 0 3.33',
  },
]);
