import { makeVar } from '@apollo/client';

/**
 * The year that the tier points in the cache were counted in. The API doesn't name it, and after New Year the cache
 * still holds those of December: so it is the year in which the last answer came.
 */
export const tierPointsYear = makeVar(new Date().getFullYear());

/** What a member's points record says about the way to the top tier. */
export type TierPoints = {
  id?: string;
  tier?: string | null;
  /** Earned in one calendar year. */
  tierPoints?: number | null;
  tierThreshold?: number | null;
  /** Written "MM.DD.YY". */
  tierMemberSince?: { format?: string | null } | null;
};

export type TierLoyalty = {
  points?: TierPoints | null;
};
