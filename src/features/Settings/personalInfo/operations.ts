import { graphql } from '@/services/graphql/programme';

export const PERSONAL_INFO_QUERY = graphql(`
  query personalInfoQuery {
    viewer {
      id
      profile {
        __typename
        firstName
        lastName
        ... on ConsumerProfile {
          id
          gender
          birthday {
            day
            month
          }
          address {
            zipCode
          }
        }
      }
    }
  }
`);

export const UPDATE_PROFILE_MUTATION = graphql(`
  mutation UserUpdateProfile($input: UserUpdateProfileInput!) {
    userUpdateProfile(input: $input) {
      __typename
      ... on UserUpdateProfileSuccess {
        profile {
          id
          firstName
          lastName
          gender
          birthday {
            day
            month
          }
          address {
            zipCode
          }
        }
      }
      ... on UserUpdateProfileError {
        error {
          message
          friendlyMessage
          code
        }
      }
    }
  }
`);
