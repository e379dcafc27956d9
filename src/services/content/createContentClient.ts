import { contentfulConfig } from '@/services/config/environments';
import { createApolloClient, type RequestHeaders } from '@/services/graphql/createApolloClient';

import { createBrokenCardsLink } from './brokenCards';

/** The content service knows no members: their token must not reach it. */
export const getAuthHeaders = (headers: RequestHeaders | undefined, token: string): RequestHeaders => ({
  ...headers,
  authorization: token ? `Bearer ${token}` : '',
});

/** A client of the content service's GraphQL API with a cache of its own. */
export function createContentClient(environment = 'stage') {
  const { host, accessToken } = contentfulConfig(environment);
  const client = createApolloClient(host, (headers) => getAuthHeaders(headers, accessToken), true);
  client.setLink(createBrokenCardsLink().concat(client.link));
  return client;
}
