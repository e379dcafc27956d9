import { useQuery } from '@apollo/client/react';

import { useConfig } from '@/services/config/ConfigProvider';
import { graphql } from '@/services/graphql/content';

import { getCmsClient } from './cmsClients';

const contentfulRedirect = graphql(`
  query contentfulRedirect {
    routeCollection {
      items {
        sys {
          id
        }
        slug
        to
        notification
      }
    }
  }
`);

/** The pages that have moved, fetched once. */
export function useContentfulRoutes() {
  const { env } = useConfig();
  return useQuery(contentfulRedirect, { client: getCmsClient(env) });
}
