import type { Member } from '../seed';
import type { Context, Resolvers } from './types';

type Input = { consumerId: string; metadata: { name: string; value: string }[] };

const CONSENTS: Record<string, 'hipaaAcceptedAt' | 'privacyTermsAcceptedAt'> = {
  vesk_accepted_hipaa: 'hipaaAcceptedAt',
  vesk_accepted_privacy: 'privacyTermsAcceptedAt',
};

function accept({ consumerId, metadata }: Input, member: Member | null) {
  const consents = metadata.flatMap(({ name, value }) => (value === 'true' && CONSENTS[name]) || []);
  if (!member || member.profileId !== consumerId || consents.length === 0) {
    const error = {
      code: 'INVALID_INPUT',
      message: `No consent of "${consumerId}"`,
      friendlyMessage: 'We could not save your consent.',
    };
    return { __typename: 'ConsumerConsentPrivacyTermsAcceptUpdatedTermsFailure', error };
  }
  const acceptedAt = new Date().toISOString();
  for (const consent of consents) member[consent] = acceptedAt;
  return { __typename: 'ConsumerConsentPrivacyTermsAcceptUpdatedTermsSuccess', acceptedAt };
}

export const resolvers: Resolvers = {
  Mutation: {
    consumerConsentPrivacyTermsAcceptUpdatedTerms: (_, { input }, { member }: Context) => accept(input, member),
  },
};
