import { GraphQLError, execute, parse, validate, type DocumentNode } from 'graphql';

import type { BackEnd } from '../backEnd';
import { BadRequest, type Call, type Service } from '../http';
import { resolvers } from '../resolvers';
import { buildExecutableSchema } from '../schema';
import { memberOfToken } from '../seed';

const schema = buildExecutableSchema('programme', resolvers);

export const graphql: Service = {
  name: 'graphql',
  isGraphQL: true,
  routes: [{ path: 'POST /graphql', name: operationName, answer: runOperation }],
};

function operationName({ body }: Pick<Call, 'body'>): string {
  return body?.operationName ?? String(body?.query).match(/(?:query|mutation)\s+(\w+)/)?.[1] ?? 'unnamed';
}

async function runOperation({ body, headers }: Call, { state }: BackEnd) {
  if (typeof body?.query !== 'string') throw new BadRequest('A GraphQL request is a JSON object with the text of a "query"');
  let document: DocumentNode;
  try {
    document = parse(body.query);
  } catch (error) {
    return { status: 400, body: { errors: [error] } };
  }
  const faults = validate(schema, document);
  if (faults.length) return { status: 400, body: { errors: faults } };

  const token = headers.authorization?.replace(/^Bearer /, '') ?? '';
  const result = await execute({
    schema,
    document,
    operationName: body.operationName,
    variableValues: body.variables,
    contextValue: { state, member: memberOfToken(state, token), headers },
  });
  for (const error of result.errors ?? []) {
    // A resolver refuses with a GraphQLError; anything else points to a gap in the state.
    if (!(error.originalError instanceof GraphQLError)) {
      console.error(`${operationName({ body })}: ${error.path?.join('.') ?? 'request'}: ${error.message}`);
    }
  }
  return { body: result };
}
