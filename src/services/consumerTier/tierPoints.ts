/** What a member's points record says about the way to the top tier. */
export type TierPoints = {
  id?: string;
  tier?: string | null;
  /** Earned in this calendar year. */
  tierPoints?: number | null;
  tierThreshold?: number | null;
  /** Written "MM.DD.YY". */
  tierMemberSince?: { format?: string | null } | null;
};

export type TierLoyalty = {
  points?: TierPoints | null;
};
