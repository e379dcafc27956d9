import type { ElementsTheme } from '@/design/elements/VeskElementsProvider';
import { veskColors } from '@/design/theme/veskColors';

import { ConsumerTierKestrinTypes, type ProgressType } from './progress';

const CHARCOAL = '#1C1B1B';

export function getTrackerHeaderColors({ Color, Palette }: ElementsTheme, isKestrin: boolean) {
  return isKestrin
    ? {
        background: Color['Section bg'].Neutral.Inverted,
        backButton: CHARCOAL,
        backArrow: Color.Icon.Neutral.Inverted,
        wordmark: '#c7ae76',
        fill: ['#8B6A2B', '#F8D98B', '#836428'] as const,
        percentage: veskColors.gold,
        title: Color.Text.Neutral.Inverted,
      }
    : {
        background: veskColors.bone,
        backButton: Palette.Brand['60 brand'],
        backArrow: Color.Icon.Neutral.Default,
        wordmark: Palette.Brand[50],
        fill: [Palette.Brand[50], Palette.Brand[50]] as const,
        percentage: Color.Text.Brand.Interactive.Enable,
        title: Color.Text.Neutral.Default,
      };
}

export const getPerkColors = ({ Color }: ElementsTheme, type: ProgressType) =>
  type === ConsumerTierKestrinTypes.Member
    ? { background: Color['Section bg'].Neutral.Base, text: Color.Text.Neutral.Interactive.Enable }
    : { background: CHARCOAL, text: Color.Text.Neutral.Inverted };
