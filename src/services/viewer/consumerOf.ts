type Answer<Profile> = { viewer: { profile: Profile | null } | null } | undefined;
type Consumer<Profile> = Extract<Profile, { __typename: 'ConsumerProfile' }>;

const isConsumer = <Profile extends { __typename: string }>(profile?: Profile | null): profile is Consumer<Profile> =>
  profile?.__typename === 'ConsumerProfile';

/** The member's profile in an answer. Visitors and the staff of practices have none. */
export function consumerOf<Profile extends { __typename: string }>(answer: Answer<Profile>) {
  const profile = answer?.viewer?.profile;
  return isConsumer(profile) ? profile : undefined;
}
