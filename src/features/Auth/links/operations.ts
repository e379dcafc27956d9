import { warnOfSharedSdk } from '@/services/config/buildFlags';
import { readAnswer } from '@/services/graphql/answers';
import { globalApolloClient } from '@/services/graphql/createApolloClient';
import { graphql, type VariablesOf } from '@/services/graphql/programme';

const FORGOT_PASSWORD_MUTATION = graphql(`
  mutation userForgotPassword($username: String!, $factor: ForgotPasswordFactor!, $baseUrl: String!) {
    userForgotPassword(baseUrl: $baseUrl, username: $username, factor: $factor) {
      message
    }
  }
`);

const VERIFY_FORGOT_PASSWORD_MUTATION = graphql(`
  mutation userVerifyForgotPassword($token: String!) {
    userVerifyForgotPassword(token: $token) {
      isVerified
      stateToken
    }
  }
`);

export const RESET_PASSWORD_MUTATION = graphql(`
  mutation userResetPassword($stateToken: String!, $newPassword: String!) {
    userResetPassword(stateToken: $stateToken, newPassword: $newPassword) {
      status
      message
      validationErrors {
        fieldName
        message
      }
      sessionToken
    }
  }
`);

const VERIFY_PHONE_CHANGE_MUTATION = graphql(`
  mutation userVerifyPhoneChange($phoneNumber: String!, $token: String!) {
    userVerifyPhoneChange(input: { phoneNumber: $phoneNumber, token: $token }) {
      __typename
      ... on UserVerifyPhoneChangeSuccess {
        message
      }
      ... on UserVerifyPhoneChangeError {
        error {
          code
          message
          friendlyMessage
        }
      }
    }
  }
`);

export function userForgotPassword(variables: VariablesOf<typeof FORGOT_PASSWORD_MUTATION>) {
  warnOfSharedSdk();
  return globalApolloClient.mutate({ mutation: FORGOT_PASSWORD_MUTATION, variables });
}

export async function userVerifyForgotPassword(variables: VariablesOf<typeof VERIFY_FORGOT_PASSWORD_MUTATION>) {
  warnOfSharedSdk();
  const { data } = await globalApolloClient.mutate({ mutation: VERIFY_FORGOT_PASSWORD_MUTATION, variables });
  return data?.userVerifyForgotPassword;
}

export async function userVerifyPhoneChange(variables: VariablesOf<typeof VERIFY_PHONE_CHANGE_MUTATION>) {
  warnOfSharedSdk();
  const { data } = await globalApolloClient.mutate({ mutation: VERIFY_PHONE_CHANGE_MUTATION, variables });
  return readAnswer(data?.userVerifyPhoneChange, 'UserVerifyPhoneChangeSuccess');
}
