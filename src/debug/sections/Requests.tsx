import { useMutation, useQuery } from '@apollo/client/react';
import { useState } from 'react';

import { SettingsSection } from '@/debug/SettingsSection';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { graphql } from '@/services/graphql/programme';
import { consumerProfile } from '@/services/viewer/consumerProfile';
import { ViewerQuery } from '@/services/viewer/useSimpleUserProfile';

// Of these two only the first has a name whose requests are sent again when the connection fails.
const RetriedCheckIn = graphql(`
  mutation UserCheckInToPractice($input: UserCheckInToPracticeV2Input!) {
    userCheckInToPracticeV2(input: $input) {
      __typename
    }
  }
`);
const PlainCheckIn = graphql(`
  mutation CheckInWithoutRetry($input: UserCheckInToPracticeV2Input!) {
    userCheckInToPracticeV2(input: $input) {
      __typename
    }
  }
`);

const input = { shipToAccountNumber: '1000200030' };

interface Outcome {
  loading?: boolean;
  error?: { message: string };
  answer?: string;
}

const describe = ({ loading, error, answer }: Outcome) => (loading ? 'Loading' : (error?.message ?? answer ?? 'None'));

const fullName = (profile?: { firstName: string | null; lastName: string | null } | null) =>
  profile ? `${profile.firstName} ${profile.lastName}` : undefined;

const ignoreFailure = () => {
  // The row shows it.
};

/** Sends requests by hand, to watch them in the network panel or under a steered back end. */
export function Requests() {
  const viewer = useQuery(ViewerQuery);
  const [profile, setProfile] = useState<Outcome>({});
  const { setVeskId } = useConsumerId();
  const { identify } = useAnalytics();
  const [checkIn, checkInOutcome] = useMutation(RetriedCheckIn);
  const [plainCheckIn, plainCheckInOutcome] = useMutation(PlainCheckIn);

  // From the profile on, the app knows whom requests, events and flags stand for.
  const loadProfile = async () => {
    setProfile({ loading: true });
    await consumerProfile()
      .then((loaded) => {
        setProfile({ answer: fullName(loaded) });
        setVeskId(loaded.internalId ?? undefined);
        identify({
          vesk_id: loaded.internalId,
          vesk_first_name: loaded.firstName,
          vesk_last_name: loaded.lastName,
          vesk_email: loaded.emailAddress,
          vesk_phone: loaded.phoneNumber,
          vesk_gender: loaded.gender,
          vesk_birthdate: loaded.birthDate?.format,
        });
      })
      .catch((error: Error) => setProfile({ error }));
  };

  return (
    <SettingsSection
      title="Requests"
      rows={[
        {
          title: 'Viewer',
          value: describe({ ...viewer, answer: fullName(viewer.data?.viewer?.profile) }),
          action: { title: 'Fetch', onPress: () => viewer.refetch().catch(ignoreFailure) },
        },
        {
          title: 'Profile',
          value: describe(profile),
          action: { title: 'Load', onPress: loadProfile },
        },
        {
          title: 'Check In',
          value: describe({
            ...checkInOutcome,
            answer: checkInOutcome.data?.userCheckInToPracticeV2.__typename,
          }),
          action: { title: 'Send', onPress: () => checkIn({ variables: { input } }).catch(ignoreFailure) },
        },
        {
          title: 'Check In Without Retry',
          value: describe({
            ...plainCheckInOutcome,
            answer: plainCheckInOutcome.data?.userCheckInToPracticeV2.__typename,
          }),
          action: {
            title: 'Send',
            onPress: () => plainCheckIn({ variables: { input } }).catch(ignoreFailure),
          },
        },
      ]}
    />
  );
}
