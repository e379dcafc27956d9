import { veskColors } from '@/design/theme/veskColors';

import { createIcon, INK, type Shape } from './createIcon';

const tagIcon = (shape: string | Shape, { side = 16, keepsEmptyColor = false } = {}) =>
  createIcon(
    {
      size: [side, side],
      frame: [side, side],
      color: veskColors.black,
      keepsEmptyColor,
      root: { fillRule: 'evenodd' },
    },
    [typeof shape === 'string' ? { fill: INK, d: shape } : shape],
  );

const keepsEmptyColor = true;
const DISC = 'M1 8a7 7 0 1 1 14 0a7 7 0 1 1-14 0z';

export const TagPointsIcon = tagIcon(
  `${DISC}M8 3.6l-1.2 2.9l-3.1.25l2.35 2.05l-.7 3l2.65-1.6l2.65 1.6l-.7-3l2.35-2.05l-3.1-.25z`,
  { keepsEmptyColor },
);
export const TagPriceIcon = tagIcon(
  'M2.5 1.5h5.2l6.9 6.9a1 1 0 0 1 0 1.4l-4.8 4.8a1 1 0 0 1-1.4 0l-6.9-6.9v-5.2a1 1 0 0 1 1-1zM3.7 5a1.3 1.3 0 1 0 2.6 0a1.3 1.3 0 1 0-2.6 0z',
  { keepsEmptyColor },
);
export const TagClockIcon = tagIcon(`${DISC}M7.3 3.8v4.6l3.3 2l.7-1.2l-2.6-1.6v-3.8z`);
export const TagCalendarIcon = tagIcon(
  'M4 1h1.5v1.2h5v-1.2h1.5v1.2h1.5a1 1 0 0 1 1 1v2.1h-13v-2.1a1 1 0 0 1 1-1h1.5zM1.5 6.2h13v7.8a1 1 0 0 1-1 1h-11a1 1 0 0 1-1-1zM3.5 8v1.8h2v-1.8zM7 8v1.8h2v-1.8zM10.5 8v1.8h2v-1.8zM3.5 11.2v1.8h2v-1.8zM7 11.2v1.8h2v-1.8zM10.5 11.2v1.8h2v-1.8z',
);
export const TagBedIcon = tagIcon(
  'M3 2.5h10a1 1 0 0 1 1 1v3.9a2 2 0 0 1 1 1.6v4.5h-1.2v-1.5h-11.6v1.5h-1.2v-4.5a2 2 0 0 1 1-1.6v-3.9a1 1 0 0 1 1-1zM3.2 3.7v3.4h.8v-2.1h3.5v2.1h1v-2.1h3.5v2.1h.8v-3.4zM2.2 8.5v2.3h11.6v-2.3z',
);
export const TagTargetAreaIcon = tagIcon(
  'M9.3 1h1.4v2a7 7 0 0 1 6.3 6.3h2v1.4h-2a7 7 0 0 1-6.3 6.3v2h-1.4v-2a7 7 0 0 1-6.3-6.3h-2v-1.4h2a7 7 0 0 1 6.3-6.3zM4.4 10a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0-11.2 0zM7.2 10a2.8 2.8 0 1 0 5.6 0a2.8 2.8 0 1 0-5.6 0z',
  { side: 20, keepsEmptyColor },
);
export const TagInjectionIcon = tagIcon(
  'M.8 14.5l3.4-3.4l-1.2-1.2l-.2-1.6l4.4-4.4l-.8-.8l.9-.9l2.1 2.1l1.5-1.5l-.9-.9l.9-.9l4.1 4.1l-.9.9l-.9-.9l-1.5 1.5l2.1 2.1l-.9.9l-.8-.8l-4.4 4.4l-1.6-.2l-1.2-1.2l-3.4 3.4zM8.1 4.8l-1.6 1.6l3.1 3.1l1.6-1.6z',
);
export const TagSurgicalIcon = tagIcon(
  'M12.4 1.4a1.5 1.5 0 0 1 2.2 2.2l-5 5.2l-2.3-2.3zM6.6 7.2l2.3 2.3c-1.7 2.2-4.6 3.3-7.9 3zM1 13.8h14v1.2h-14z',
  { keepsEmptyColor },
);
export const TagEMSIcon = tagIcon({ fill: INK, stroke: INK, d: 'M9.2 1.5l-5.7 7.6h4l-.7 5.4l5.7-7.6h-4z' });
export const TagInfusionIcon = tagIcon(
  'M9.8 3.2l3 3l-4.5 4.5l-1-1l-1.8 1.8c-.9.9.6 1.9 2 2.2h4.5v1.3h-4.7c-2.6-.5-4.7-2.5-2.7-4.4l1.7-1.9l-1-1zM13.5.3l.6 1.6l1.6.6l-1.6.6l-.6 1.6l-.6-1.6l-1.6-.6l1.6-.6zM3.5 1l.7 1.8l1.8.7l-1.8.7l-.7 1.8l-.7-1.8l-1.8-.7l1.8-.7z',
);
export const TagBrushIcon = tagIcon(
  'M13.2 1.3a1.1 1.1 0 0 1 1.5 1.5l-7.3 7.9l-2.1-2.1zM4.7 9.3l2 2c-.7 2.3-3.2 3.4-5.7 3.7c1.2-1.8 1.2-4.9 3.7-5.7z',
);
export const TagSnowflakeIcon = tagIcon(
  {
    fill: 'none',
    stroke: INK,
    strokeWidth: 1.3,
    d: 'M8 1v14M2 4.5l12 7M2 11.5l12-7M6.2 2.2l1.8 1.6l1.8-1.6M6.2 13.8l1.8-1.6l1.8 1.6M2.1 6.7l2.3-.8l-.5-2.3M13.9 9.3l-2.3.8l.5 2.3M2.1 9.3l2.3.8l-.5 2.3M13.9 6.7l-2.3-.8l.5-2.3',
  },
  { keepsEmptyColor },
);
