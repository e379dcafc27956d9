import { useQuery } from '@apollo/client/react';

import { graphql } from '@/services/graphql/programme';

export const ViewerQuery = graphql(`
  query ViewerQuery {
    viewer {
      id
      profile {
        firstName
        lastName
        ... on ConsumerProfile {
          id
          internalId
          phoneNumber
          gender
          emailAddress
          birthDate {
            format(layout: "MM.DD.YYYY")
          }
        }
      }
    }
  }
`);

/** The logged-in member's name and contact, shared by all screens through the cache. */
export function useSimpleUserProfile() {
  const { data, loading } = useQuery(ViewerQuery);
  return { simpleUserProfile: data?.viewer?.profile, isViewerLoading: loading };
}
