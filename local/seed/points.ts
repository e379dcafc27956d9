import { JORDAN, KAY, type ByMember } from './cast';

export type Points = { available: number };

export const NO_POINTS: Points = { available: 0 };

export const seed = (): { points: ByMember<Points> } => ({
  points: {
    [JORDAN]: { available: 1234 },
    [KAY]: { available: 950 },
  },
});
