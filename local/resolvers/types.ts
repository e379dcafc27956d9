import type { IncomingHttpHeaders } from 'node:http';

import type { Member, State } from '../seed';

export type Context = {
  state: State;
  /** The member whom the access token belongs to; null for a visitor. */
  member: Member | null;
  headers: IncomingHttpHeaders;
};

/**
 * Type name → field name → how to answer it. A field without an entry is read from its parent's
 * record under the same name; an object of a union or interface carries its `__typename`.
 */
export type Resolvers = Record<string, Record<string, (parent: any, args: any, context: Context) => unknown>>;
