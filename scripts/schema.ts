/**
 * Builds what editors, types and the GraphQL cache read from the parts in schema/programme and
 * schema/content. `npm ci` runs it; `npm run schema` does after a change to a part.
 */
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { isAbstractType, isUnionType, printSchema, type GraphQLSchema } from 'graphql';

import { readSchema, SCHEMA_FOLDER } from '../local/schema';

const content = readSchema('content');
write('programme.graphql', printSchema(readSchema('programme')));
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

/** Others may be reading the old file: it is replaced in one step, and only when it differs. */
function write(name: string, text: string) {
  const file = path.join(SCHEMA_FOLDER, name);
  const next = `${text}\n`;
  if (existsSync(file) && readFileSync(file, 'utf8') === next) return;
  writeFileSync(`${file}.${process.pid}`, next);
  renameSync(`${file}.${process.pid}`, file);
}
