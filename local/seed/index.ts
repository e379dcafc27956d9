import type { State } from '../../schema/seed-env';
import { discover, joinByName } from '../discover';
import type { Member } from './members';

export type { Member, State };

const seeds = discover<() => Record<string, Record<string, unknown>>>(__dirname, 'seed');

/**
 * What the files here return from their `seed` functions, at the present time. `/control/state` shows
 * and changes the parts under these names, and `npm run schema` gathers their types into `State`.
 */
export function freshSeed() {
  const parts: unknown = joinByName(seeds.map((seed) => seed()));
  return structuredClone(parts) as State;
}

export function memberOfToken({ members, accessTokens }: State, token: string): Member | null {
  return members[accessTokens[token] ?? ''] ?? null;
}
