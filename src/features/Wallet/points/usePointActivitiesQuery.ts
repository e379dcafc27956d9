import type { TypedDocumentNode } from '@apollo/client';

import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { graphql, type ResultOf, type VariablesOf } from '@/services/graphql/programme';
import { usePagedQuery } from '@/services/graphql/usePagedQuery';
import { toJson } from '@/services/logging/log';
import { useLogError } from '@/services/logging/useLogError';
import { TRANSACTION_FRAGMENT } from '@/services/wallet/fragments';
import { isPatientTransactionProductASample } from '@/shared/wallet/transactionLines';

const POINT_ACTIVITY_FRAGMENT = graphql(
  `
    fragment PointActivity on ConsumerPointActivity @_unmask {
      points
      promotion {
        id
        displayName
      }
      type
      updatedAt {
        format(layout: "MM.DD.YY", timezone: "Pacific/Honolulu")
      }
      transaction {
        ...Transaction
        practice {
          id
          providerOrganization {
            publicProfile {
              displayName
            }
          }
        }
        productsConnection {
          edges {
            awards {
              point {
                name
                products {
                  brand {
                    id
                    displayName
                    name
                  }
                  displayName
                  id
                  internalName
                  name
                  unit {
                    single
                  }
                }
              }
            }
          }
        }
        transactionDate {
          format(layout: "MM.DD.YY", timezone: "Pacific/Honolulu")
        }
      }
    }
  `,
  [TRANSACTION_FRAGMENT],
);

const POINT_ACTIVITIES_QUERY = graphql(
  `
    query consumerPointActivities($limit: Int) {
      viewer {
        id
        patient {
          id
          pointActivities(limit: $limit) {
            edges {
              node {
                ...PointActivity
              }
            }
            offsetPageInfo {
              totalResults
            }
          }
        }
      }
    }
  `,
  [POINT_ACTIVITY_FRAGMENT],
);

const WITH_SAMPLES_AND_AREAS_QUERY = graphql(
  `
    query consumerPointActivitiesWithSamplesAndTreatmentAreas($limit: Int) {
      viewer {
        id
        patient {
          id
          pointActivities(limit: $limit) {
            edges {
              node {
                ...PointActivity
                transaction {
                  id
                  productsConnection {
                    edges {
                      node {
                        id
                        sampleForProduct {
                          id
                          name
                        }
                      }
                      treatmentAreasConnection {
                        nodes {
                          id
                          name
                        }
                      }
                    }
                  }
                }
              }
            }
            offsetPageInfo {
              totalResults
            }
          }
        }
      }
    }
  `,
  [POINT_ACTIVITY_FRAGMENT],
);

type Answer = ResultOf<typeof POINT_ACTIVITIES_QUERY>;

export type PointActivity = ResultOf<typeof POINT_ACTIVITY_FRAGMENT>;

export const ConsumerPointActivityPointsType = {
  Adjusted: 'ADJUSTED',
  Cancelled: 'CANCELLED',
  Earned: 'EARNED',
  Expired: 'EXPIRED',
  Pending: 'PENDING',
  PromotionExchanged: 'PROMOTION_EXCHANGED',
  Redeemed: 'REDEEMED',
  Returned: 'RETURNED',
  Appreciation: 'APPRECIATION',
} as const satisfies Record<string, PointActivity['type']>;

function readPage({ viewer }: Answer) {
  const page = viewer?.patient?.pointActivities;
  return { rows: page?.edges.map(({ node }) => node), total: page?.offsetPageInfo?.totalResults };
}

const isSampleOnly = ({ transaction }: PointActivity) =>
  transaction?.productsConnection?.edges?.every(isPatientTransactionProductASample);

export function usePointActivitiesQuery() {
  const { veskId } = useConsumerId();
  const { consumer_transactionSamplesAndTreatmentAreas_mobile: samples } = useFeatureFlags();
  const query: TypedDocumentNode<Answer, VariablesOf<typeof POINT_ACTIVITIES_QUERY>> = samples.enabled
    ? WITH_SAMPLES_AND_AREAS_QUERY
    : POINT_ACTIVITIES_QUERY;

  const activities = usePagedQuery(query, {
    variablesFor: (limit) => ({ limit }),
    read: readPage,
    isShown: (activity) => !(samples.enabled && isSampleOnly(activity)),
    keepsRows: true,
  });

  useLogError(activities.error, {
    message: 'usePointActivitiesQuery--error',
    tags: {
      action: 'Fetching viewer points activities',
      businessFunction: 'points',
      component: 'usePointActivitiesQuery',
      domain: 'rewards',
      error: toJson(activities.error),
      module: 'wallet',
      userContext: { consumerId: veskId },
    },
  });

  return activities;
}
