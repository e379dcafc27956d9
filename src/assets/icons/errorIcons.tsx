import { veskColors } from '@/design/theme/veskColors';

import { createIcon, INK } from './createIcon';

const evenOdd = { fill: INK, fillRule: 'evenodd' } as const;

/** An exclamation mark in a ring. */
export const ErrorInfoIcon = createIcon({ size: [24, 24], frame: [25, 24], color: veskColors.nude5 }, [
  {
    ...evenOdd,
    d:
      'M12.5 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm0 1.5a8.5 8.5 0 1 1 0 17 8.5 8.5 0 0 1 0-17Z' +
      'M11.5 6h2v8h-2ZM12.5 15.4864a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5Z',
  },
]);

/** An exclamation mark cut out of a disc. */
export const ErrorInfoIconInverse = createIcon({ size: [24, 25], frame: [24, 25], color: veskColors.orange }, [
  {
    ...evenOdd,
    d:
      'M12 2.5a10 10 0 1 0 0 20 10 10 0 0 0 0-20Z' +
      'M11 6.5h2v8h-2ZM12 15.9862a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5Z',
  },
]);
