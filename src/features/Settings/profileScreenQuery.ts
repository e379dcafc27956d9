import { graphql } from '@/services/graphql/programme';

// The product asks for the tier's date in Honolulu's time, wherever the member is.
export const PROFILE_SCREEN_QUERY = graphql(`
  query profileScreenQuery {
    viewer {
      id
      profile {
        __typename
        ... on ConsumerProfile {
          id
          firstName
          lastName
          phoneNumber
          loyalty {
            id
            points {
              id
              available
              tier
              tierPoints
              tierThreshold
              nextTier
              tierMemberSince {
                format(layout: "MM.DD.YY", timezone: "Pacific/Honolulu")
              }
            }
          }
        }
      }
    }
  }
`);
