import { useQuery } from '@apollo/client/react';

import { graphql } from '@/services/graphql/programme';
import { consumerOf } from '@/services/viewer/consumerOf';

import { getReferralStatusDetails } from './referralStatuses';

const REFERRALS_QUERY = graphql(`
  query ReferringUserProfile {
    viewer {
      id
      profile {
        __typename
        ... on ConsumerProfile {
          id
          referAFriendProfile {
            referringUserProfile {
              __typename
              id
              referrals {
                nodes {
                  __typename
                  id
                  referringUserReferralStatus
                  registrationDate {
                    format
                  }
                  referringUserPromotionInventory {
                    __typename
                    id
                    value {
                      unit
                      quantity
                    }
                  }
                  referralPromotionInventory {
                    __typename
                    id
                  }
                }
              }
            }
          }
        }
      }
    }
  }
`);

export function useReferralStatusLists() {
  const { data, loading, error } = useQuery(REFERRALS_QUERY);
  const nodes = consumerOf(data)?.referAFriendProfile?.referringUserProfile?.referrals?.nodes ?? [];
  return {
    referralStatusLists: nodes.flatMap((node) => getReferralStatusDetails(node) ?? []),
    isLoading: loading,
    error,
  };
}
