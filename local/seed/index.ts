import { content } from './content';
import { flags } from './flags';
import { identity } from './identity';
import { links } from './links';
import { DEMO_MEMBER_ID, members, type Member } from './members';
import { outbox, verifications } from './outbox';
import { deviceLocation, events, practices } from './places';
import { products } from './products';
import { promotions } from './promotions';

export type { Member };

/** Access token → the member it belongs to. */
const accessTokens: Record<string, string> = { 'local-demo-token': DEMO_MEMBER_ID };

/** Every part of the state, one file a feature; `/control/state` shows and changes it under these names. */
const seed = {
  members,
  accessTokens,
  identity,
  promotions,
  products,
  practices,
  events,
  deviceLocation,
  flags,
  content,
  outbox,
  verifications,
  links,
};

export type State = typeof seed;

export const freshSeed = (): State => structuredClone(seed);

export function memberOfToken({ members, accessTokens }: State, token: string): Member | null {
  return members[accessTokens[token] ?? ''] ?? null;
}
