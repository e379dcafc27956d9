import type { Service } from '../http';
import { resolvers } from '../resolvers';
import { operationName, runDocument } from '../runDocument';
import { buildExecutableSchema } from '../schema';
import { memberOfToken } from '../seed';

const schema = buildExecutableSchema('programme', resolvers);

export const service: Service = {
  name: 'graphql',
  isGraphQL: true,
  routes: [
    {
      path: 'POST /graphql',
      name: operationName,
      answer: (call, { state }) => {
        const token = call.headers.authorization?.replace(/^Bearer /, '') ?? '';
        return runDocument(schema, call, {
          contextValue: { state, member: memberOfToken(state, token), headers: call.headers },
        });
      },
    },
  ],
};
