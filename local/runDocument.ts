import {
  execute,
  GraphQLError,
  parse,
  validate,
  type DocumentNode,
  type ExecutionArgs,
  type GraphQLSchema,
} from 'graphql';

import { BadRequest, type Answer, type Call } from './http';

export function operationName({ body }: Pick<Call, 'body'>): string {
  return body?.operationName ?? String(body?.query).match(/(?:query|mutation)\s+(\w+)/)?.[1] ?? 'unnamed';
}

type Execution = Pick<ExecutionArgs, 'contextValue' | 'fieldResolver' | 'typeResolver'>;

/** Answers a GraphQL request as a server of that schema would. */
export async function runDocument(schema: GraphQLSchema, { body }: Call, execution: Execution): Promise<Answer> {
  if (typeof body?.query !== 'string')
    throw new BadRequest('A GraphQL request is a JSON object with the text of a "query"');
  let document: DocumentNode;
  try {
    document = parse(body.query);
  } catch (error) {
    return { status: 400, body: { errors: [error] } };
  }
  const faults = validate(schema, document);
  if (faults.length) return { status: 400, body: { errors: faults } };

  const result = await execute({
    schema,
    document,
    operationName: body.operationName,
    variableValues: body.variables,
    ...execution,
  });
  for (const error of result.errors ?? []) {
    // A resolver refuses with a GraphQLError; anything else points to a gap in the state.
    if (!(error.originalError instanceof GraphQLError)) {
      console.error(`${operationName({ body })}: ${error.path?.join('.') ?? 'request'}: ${error.message}`);
    }
  }
  return { body: result };
}
