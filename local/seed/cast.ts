/** A member of long standing, who holds some of everything. */
export const JORDAN = 'member-1001';
/** In the top tier since this year, with a payment plan. */
export const KAY = 'member-1002';
/** Joined today and holds nothing. */
export const EVE = 'member-1003';

/** The members whom the seed begins with, and tokens with which tests skip the login. */
export const CAST = {
  jordan: { id: JORDAN, accessToken: 'local-demo-token', refreshToken: 'local-demo-refresh-token' },
  kay: { id: KAY, accessToken: 'local-kay-token', refreshToken: 'local-kay-refresh-token' },
  eve: { id: EVE, accessToken: 'local-eve-token', refreshToken: 'local-eve-refresh-token' },
};

export type CastName = keyof typeof CAST;

/** A feature's data by member id. Whoever registers later has no row yet, so it is read with `shareOf`. */
export type ByMember<Share> = Record<string, Share>;

/** A member's row, which may be changed in place. A member without one is given `initial`. */
export function shareOf<Share>(table: ByMember<Share>, { id }: { id: string }, initial: NoInfer<Share>): Share {
  return (table[id] ??= structuredClone(initial));
}
