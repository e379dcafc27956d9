/**
 * Builds what editors, types and the GraphQL cache read from the parts in schema/programme and
 * schema/content. `npm ci` runs it; `npm run schema` does after a change to a part.
 */
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { isAbstractType, isObjectType, isUnionType, printSchema, type GraphQLSchema } from 'graphql';

import { readSchema, SCHEMA_FOLDER } from '../local/schema';

const programme = readSchema('programme');
const content = readSchema('content');
write('programme.graphql', printSchema(programme));
write('embeddedTypes.json', JSON.stringify(listEmbeddedTypes(programme), null, 2));
write('content.graphql', printSchema(content));
write('introspectionResult.json', JSON.stringify(describeAbstractTypes(content), null, 2));

/** The unions and interfaces with their members, in the form of an introspection answer. */
function describeAbstractTypes(schema: GraphQLSchema) {
  const types = Object.values(schema.getTypeMap()).filter(isAbstractType);
  return {
    __schema: {
      types: types.map((type) => ({
        kind: isUnionType(type) ? 'UNION' : 'INTERFACE',
        name: type.name,
        possibleTypes: schema.getPossibleTypes(type).map(({ name }) => ({ name })),
      })),
    },
  };
}

/** Objects without an id, which the cache keeps inside the object that holds them. */
function listEmbeddedTypes(schema: GraphQLSchema) {
  const roots = [schema.getQueryType(), schema.getMutationType()];
  return Object.values(schema.getTypeMap())
    .filter(
      (type) => isObjectType(type) && !roots.includes(type) && !type.name.startsWith('__') && !type.getFields().id,
    )
    .map(({ name }) => name);
}

/** Others may be reading the old file: it is replaced in one step, and only when it differs. */
function write(name: string, text: string) {
  const file = path.join(SCHEMA_FOLDER, name);
  const next = `${text}\n`;
  if (existsSync(file) && readFileSync(file, 'utf8') === next) return;
  writeFileSync(`${file}.${process.pid}`, next);
  renameSync(`${file}.${process.pid}`, file);
}
