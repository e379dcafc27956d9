import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import {
  buildASTSchema,
  concatAST,
  isObjectType,
  parse,
  Source,
  type GraphQLFieldResolver,
  type GraphQLSchema,
} from 'graphql';

type Resolve = GraphQLFieldResolver<unknown, unknown>;
export type ResolverTable = Record<string, Record<string, Resolve>>;

export type ApiName = 'programme' | 'content';

export const SCHEMA_FOLDER = path.join(__dirname, '../schema');

/** One API's schema from all its parts: a file a feature, which extends the types of the others. */
export function readSchema(api: ApiName): GraphQLSchema {
  const parts = readdirSync(path.join(SCHEMA_FOLDER, api))
    .filter((file) => file.endsWith('.graphql'))
    .sort();
  const documents = parts.map((part) => {
    const file = `schema/${api}/${part}`;
    return parse(new Source(readFileSync(path.join(SCHEMA_FOLDER, api, part), 'utf8'), file));
  });
  return buildASTSchema(concatAST(documents));
}

export function buildExecutableSchema(api: ApiName, resolvers: ResolverTable): GraphQLSchema {
  const schema = readSchema(api);
  for (const [typeName, fields] of Object.entries(resolvers)) {
    const type = schema.getType(typeName);
    if (!isObjectType(type))
      throw new Error(`A resolver answers ${typeName}, which is no object type of schema/${api}`);
    for (const [fieldName, resolve] of Object.entries(fields)) {
      const field = type.getFields()[fieldName];
      if (!field) throw new Error(`A resolver answers ${typeName}.${fieldName}, which schema/${api} lacks`);
      field.resolve = resolve;
    }
  }
  return schema;
}
