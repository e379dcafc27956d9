import { useEffect, useState } from 'react';

import { warnOfSharedSdk } from '@/services/config/buildFlags';
import { globalApolloClient } from '@/services/graphql/createApolloClient';
import { graphql, type ResultOf } from '@/services/graphql/programme';

export const GetConsumerProfile = graphql(`
  query GetConsumerProfile {
    viewer {
      id
      profile {
        __typename
        ... on ConsumerProfile {
          id
          internalId
          firstName
          lastName
          emailAddress
          phoneNumber
          pendingPhoneNumber
          gender
          address {
            zipCode
          }
          birthDate {
            format(layout: "MM.DD.YYYY")
          }
          loyalty {
            id
            memberSince {
              format(layout: "YYYY")
            }
            points {
              available
            }
            promotions {
              id
            }
          }
          communicationPreferences {
            optInMarketingEmail
            optInMarketingPush
            optInMarketingSMS
            optInEarningEmail
            optInEarningPush
            optInEarningSMS
          }
        }
      }
    }
  }
`);

type Viewer = NonNullable<ResultOf<typeof GetConsumerProfile>['viewer']>;
export type ConsumerProfile = Extract<Viewer['profile'], { __typename: 'ConsumerProfile' }>;

/** The member's whole profile, always fresh from the API. */
export async function consumerProfile(): Promise<ConsumerProfile> {
  warnOfSharedSdk();
  const { data } = await globalApolloClient.query({
    query: GetConsumerProfile,
    fetchPolicy: 'no-cache',
  });
  if (!data?.viewer) throw new Error('The answer holds no viewer');
  return data.viewer.profile as ConsumerProfile;
}

type ProfileOrMessage = [profile: ConsumerProfile | null, errorMessage: string | null];

/** Fetches the profile once, when the screen shows. */
export function useConsumerProfile(): ProfileOrMessage {
  const [outcome, setOutcome] = useState<ProfileOrMessage>([null, null]);

  useEffect(() => {
    let isShown = true;
    consumerProfile().then(
      (profile) => isShown && setOutcome([profile, null]),
      (error) => isShown && setOutcome([null, error.message]),
    );
    return () => {
      isShown = false;
    };
  }, []);

  return outcome;
}
