import type { AnalyticsActivators } from '@/services/analytics/vocabulary';
import { formatNumberWithCommas } from '@/shared/format/numbers';

import type { Progress, ProgressType } from './progress';

export type ProgressTexts = {
  title: string;
  message: string;
};

type Wording = {
  analyticsKey: keyof typeof AnalyticsActivators.kestrin;
  row: (progress: Progress) => ProgressTexts;
  tracker: (progress: Progress) => ProgressTexts;
};

const onTheWay =
  (goal: string) =>
  ({ points, threshold, currentYear }: Progress) => ({
    title: `You've earned ${formatNumberWithCommas(points)} points this year.`,
    message: `${goal} by earning ${formatNumberWithCommas(Math.max(threshold - points, 0))} more points between now and December 31, ${currentYear}.`,
  });

const reached =
  (title: string, access: string) =>
  ({ currentYear }: Progress) => ({
    title,
    message: `${access} to all the best Kestrin perks through ${currentYear + 1}.`,
  });

const anotherYear = reached('Another year of Kestrin!', 'Enjoy continued access');

const WORDING: Record<ProgressType, Wording> = {
  MEMBER: {
    analyticsKey: 'member',
    row: () => ({
      title: 'Kestrin progress',
      message: 'Unlock VIP benefits like early access, surprise gifts, and more.',
    }),
    tracker: onTheWay('Reach Kestrin'),
  },
  KESTRINER: {
    analyticsKey: 'kestriner',
    row: ({ threshold, currentYear }) => ({
      title: `${currentYear} Kestrin progress`,
      message: `Earn ${formatNumberWithCommas(threshold)} points this calendar year to keep your Kestrin status.`,
    }),
    tracker: onTheWay('Keep your Kestrin status'),
  },
  NEW_KESTRINER: {
    analyticsKey: 'newKestriner',
    row: reached('Congrats! You’re now Kestrin.', 'You have access'),
    tracker: reached("You've reached Kestrin!", 'You have access'),
  },
  RETURNING_KESTRINER: { analyticsKey: 'returningKestriner', row: anotherYear, tracker: anotherYear },
};

export const mapTierTypes = (type: ProgressType) => WORDING[type].analyticsKey;
export const KestrinTierContent = (progress: Progress) => WORDING[progress.type].row(progress);
export const KestrinTrackerContent = (progress: Progress) => WORDING[progress.type].tracker(progress);
