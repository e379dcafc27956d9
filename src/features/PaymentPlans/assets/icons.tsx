import { createIcon, INK } from '@/assets/icons/createIcon';
import { LightTheme } from '@/design/elements/tokens/themes';
import { designTokens } from '@/design/tokens/designTokens';

export const RefreshLogo = createIcon(
  { size: [24, 24], frame: [24, 24], color: designTokens.color.colorIconNeutralWhite },
  [
    {
      stroke: INK,
      strokeWidth: 1.5,
      d: 'M4.5 12V10a3 3 0 0 1 3-3H19m-3-3l3 3l-3 3M19.5 12v2a3 3 0 0 1-3 3H5m3 3l-3-3l3-3',
    },
  ],
);

export const ErrorSolidIcon = createIcon(
  {
    size: [24, 24],
    frame: [24, 24],
    color: LightTheme.default.Color.Icon.Status['Error medium 3'].value,
    root: { fillRule: 'evenodd' },
  },
  [
    {
      fill: INK,
      d: 'M12 1a11 11 0 1 0 0 22a11 11 0 0 0 0-22ZM12 2.5a9.5 9.5 0 1 0 0 19a9.5 9.5 0 0 0 0-19ZM16.9 5.68A8 8 0 0 0 5.68 16.9ZM18.32 7.1A8 8 0 0 1 7.1 18.32Z',
    },
  ],
);
