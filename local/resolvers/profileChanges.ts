import { issueToken, redeemToken } from '../accountLinks';
import { sendMessage } from '../outbox';
import type { Member, State } from '../seed';
import { findMember } from './account';
import { toProfile } from './profile';
import {
  loggedIn,
  type Context,
  type Resolvers,
  type UserUpdatePasswordInput,
  type UserUpdateProfileInput,
  type UserVerifyPhoneChangeInput,
  type ViewerUpdatePhoneNumberInput,
} from './types';

const accept = (name: string, member: Member) => ({ __typename: `${name}Success`, profile: toProfile(member) });

const refuse = (name: string, code: string, message: string, friendlyMessage = message) => ({
  __typename: `${name}Error`,
  error: { code, message, friendlyMessage },
});

export const belongsToAnother = (state: State, member: Member, contact: string) =>
  (findMember(state, contact) ?? member) !== member;

function updateProfile(member: Member, { firstName, lastName, gender, birthday, zipCode }: UserUpdateProfileInput) {
  member.firstName = firstName?.trim() ?? member.firstName;
  member.lastName = lastName?.trim() ?? member.lastName;
  member.gender = gender ?? member.gender;
  member.birthday = birthday ?? member.birthday;
  member.zipCode = (zipCode ?? member.zipCode) || null;
  return accept('UserUpdateProfile', member);
}

/** The programme's web site confirms an address. Here a page of this back end stands in for it. */
function changeEmailAddress({ state, member: viewer, headers }: Context, emailAddress: string) {
  const member = loggedIn(viewer);
  if (belongsToAnother(state, member, emailAddress)) {
    return refuse('UserUpdateEmailAddress', 'ERR_EMAIL_IN_USE', 'An account already exists with this email.');
  }
  const token = issueToken(state.accountLinks.emailChanges, { memberId: member.id, emailAddress });
  sendMessage(state, { to: emailAddress, link: `http://${headers.host}/confirm-email/${token}` });
  return accept('UserUpdateEmailAddress', member);
}

const NUMBER_IN_USE = 'This phone number is not available. Please use a different number.';

function changePhoneNumber(state: State, member: Member, { phoneNumber, baseUrl }: ViewerUpdatePhoneNumberInput) {
  if (belongsToAnother(state, member, phoneNumber)) {
    return refuse('UserUpdatePhoneNumber', 'ERR_NUMBER_IN_USE', NUMBER_IN_USE);
  }
  member.pendingPhoneNumber = phoneNumber;
  const token = issueToken(state.accountLinks.phoneChanges, { memberId: member.id, phoneNumber });
  sendMessage(state, { to: phoneNumber, link: `${baseUrl}/v/pc/${phoneNumber}/${token}` });
  return accept('UserUpdatePhoneNumber', member);
}

function confirmPhoneNumber(state: State, { phoneNumber, token }: UserVerifyPhoneChangeInput) {
  const change = redeemToken(state.accountLinks.phoneChanges, token);
  const member = change?.phoneNumber === phoneNumber && state.members[change.memberId];
  if (!member) return refuse('UserVerifyPhoneChange', 'ERR_INVALID_TOKEN', 'This link has expired.');
  member.pendingPhoneNumber = null;
  if (belongsToAnother(state, member, phoneNumber)) {
    return refuse('UserVerifyPhoneChange', 'ERR_NUMBER_IN_USE', NUMBER_IN_USE);
  }
  member.phoneNumber = phoneNumber;
  return { __typename: 'UserVerifyPhoneChangeSuccess', message: 'Verified' };
}

function changePassword(member: Member, { oldPassword, newPassword }: UserUpdatePasswordInput) {
  const refusal = (message: string, friendly: string) =>
    refuse('UserUpdatePassword', 'ERR_VALIDATION', message, friendly);
  if (oldPassword !== member.password) {
    return refusal('Current Password is not correct', 'Your current password is not correct.');
  }
  if (newPassword === member.password) {
    return refusal('Password cannot be your current password', 'Your new password cannot be your current password.');
  }
  member.password = newPassword;
  return accept('UserUpdatePassword', member);
}

export const resolvers: Resolvers = {
  Mutation: {
    userUpdateProfile: (_, { input }, { member }) => updateProfile(loggedIn(member), input),
    userUpdateEmailAddress: (_, { input }, context) => changeEmailAddress(context, input.emailAddress),
    viewerUpdatePhoneNumber: (_, { input }, { state, member }) => changePhoneNumber(state, loggedIn(member), input),
    userVerifyPhoneChange: (_, { input }, { state }) => confirmPhoneNumber(state, input),
    userUpdatePassword: (_, { input }, { member }) => changePassword(loggedIn(member), input),
  },
};
