import { findLink, issueToken, redeemToken } from '../accountLinks';
import { sendMessage } from '../outbox';
import type { State } from '../seed';
import { createSessionToken } from '../services/identity';
import { findMember } from './account';
import type { MutationUserForgotPasswordArgs, MutationUserResetPasswordArgs, Resolvers } from './types';

function sendLink(state: State, { username, baseUrl }: MutationUserForgotPasswordArgs) {
  const member = findMember(state, username);
  if (member) {
    const token = issueToken(state.accountLinks.passwordResets, { memberId: member.id });
    sendMessage(state, { to: username, link: `${baseUrl}/${token}` });
  }
  return { status: 'SUCCESS', message: 'Sent' };
}

function followLink({ accountLinks }: State, token: string) {
  const reset = redeemToken(accountLinks.passwordResets, token);
  return { isVerified: Boolean(reset), stateToken: reset && issueToken(accountLinks.openResets, reset) };
}

function resetPassword(state: State, { stateToken, newPassword }: MutationUserResetPasswordArgs) {
  const reset = findLink(state.accountLinks.openResets, stateToken);
  const member = reset && state.members[reset.memberId];
  if (!member) return { status: 'ERR_INVALID_TOKEN', message: 'This link has expired.' };
  if (member.password === newPassword) {
    const message = 'The new password cannot be your current password.';
    return { status: 'ERR_VALIDATION', message, validationErrors: [{ fieldName: 'newPassword', message }] };
  }
  redeemToken(state.accountLinks.openResets, stateToken);
  member.password = newPassword;
  return { status: 'SUCCESS', message: 'Changed', sessionToken: createSessionToken(state, member.id) };
}

export const resolvers: Resolvers = {
  Mutation: {
    userForgotPassword: (_, given, { state }) => sendLink(state, given),
    userVerifyForgotPassword: (_, { token }, { state }) => followLink(state, token),
    userResetPassword: (_, given, { state }) => resetPassword(state, given),
  },
};
