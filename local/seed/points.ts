import { JORDAN, KAY, type ByMember } from './cast';
import { earlierThisYear, endOfDayIn } from './dates';

export type Points = {
  available: number;
  expirationDate: string | null;
  tier: 'MEMBER' | 'KESTRIN';
  tierPoints: number;
  tierThreshold: number;
  tierMemberSince: string | null;
};

export const NO_POINTS: Points = {
  available: 0,
  expirationDate: null,
  tier: 'MEMBER',
  tierPoints: 0,
  tierThreshold: 1500,
  tierMemberSince: null,
};

export const seed = (): { points: ByMember<Points> } => ({
  points: {
    [JORDAN]: { ...NO_POINTS, available: 1234, expirationDate: endOfDayIn(358), tierPoints: 900 },
    [KAY]: { ...NO_POINTS, available: 950, tier: 'KESTRIN', tierPoints: 1500, tierMemberSince: earlierThisYear(20) },
  },
});
