import type { IncomingHttpHeaders } from 'node:http';

import { GraphQLError } from 'graphql';

import type { Member, State } from '../seed';

/**
 * `Resolvers` is type name → field name → how to answer it, with names and arguments from the schema.
 * A parent is whatever the field above answered, so a resolver states its type. A field without an entry
 * is read from its parent under the same name; an object of a union or interface carries its `__typename`.
 * The schema's inputs and enums come with it.
 */
export type * from '../../schema/resolvers-env';

export type Context = {
  state: State;
  /** The member whom the access token belongs to; null for a visitor. */
  member: Member | null;
  headers: IncomingHttpHeaders;
};

/** For fields that only a member may ask. */
export function loggedIn(member: Member | null): Member {
  if (!member) throw new GraphQLError('You must be logged in.');
  return member;
}
