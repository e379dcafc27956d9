import { graphql } from '@/services/graphql/programme';

export const START_PASSWORD_RESET = graphql(`
  mutation passwordResetInitiate($input: PasswordResetInitiateInput!) {
    passwordResetInitiate(input: $input) {
      __typename
      ... on PasswordResetInitiateSuccess {
        passwordResetId
      }
      ... on PasswordResetInitiateFailure {
        error {
          message
        }
      }
    }
  }
`);

export const VERIFY_PASSWORD_RESET = graphql(`
  mutation passwordResetVerify($input: PasswordResetVerifyInput!) {
    passwordResetVerify(input: $input) {
      __typename
      ... on PasswordResetVerifySuccess {
        passwordResetId
      }
      ... on PasswordResetVerifyFailure {
        error {
          message
        }
      }
    }
  }
`);

export const COMPLETE_PASSWORD_RESET = graphql(`
  mutation passwordResetComplete($input: PasswordResetCompleteInput!) {
    passwordResetComplete(input: $input) {
      __typename
      ... on PasswordResetCompleteSuccess {
        sessionToken
      }
      ... on PasswordResetCompleteFailure {
        error {
          message
        }
      }
    }
  }
`);
