import type { TypedDocumentNode } from '@apollo/client';

import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { graphql, type ResultOf, type VariablesOf } from '@/services/graphql/programme';
import { usePagedQuery } from '@/services/graphql/usePagedQuery';
import { toJson } from '@/services/logging/log';
import { useLogError } from '@/services/logging/useLogError';
import { MIGRATION_FRAGMENT, TRANSACTION_FRAGMENT } from '@/services/wallet/fragments';

const TREATMENT_FRAGMENT = graphql(
  `
    fragment Treatment on PatientTransaction @_unmask {
      ...Transaction
      transactionDate {
        format(layout: "MM.DD.YY", timezone: "America/Los_Angeles")
      }
      transactionDateSortable: transactionDate {
        format(layout: "YYYY-MM-DDTHH:mm:ss[Z]")
      }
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
                id
                displayName
              }
            }
          }
        }
      }
      financingLineItem {
        id
        transactionFinancingRequest {
          financingRequest {
            ... on PatientFinancingCherryPaymentApprovalRequest {
              id
              requestedAmountInCents
              status
              createdAt {
                format(layout: "YYYY-MM-DDTHH:mm:ss.sssZ")
              }
            }
          }
        }
      }
    }
  `,
  [TRANSACTION_FRAGMENT],
);

const PROFILE_TREATMENT_HISTORY_QUERY = graphql(
  `
    query profileTreatmentHistoryQuery($first: Int) {
      viewer {
        id
        patient {
          id
          activitiesConnection(first: $first) {
            count
            totalCount
            activities {
              __typename
              ...Treatment
              ...Migration
            }
          }
        }
      }
    }
  `,
  [TREATMENT_FRAGMENT, MIGRATION_FRAGMENT],
);

const WITH_SAMPLES_AND_AREAS_QUERY = graphql(
  `
    query profileTreatmentHistoryWithSamplesAndTreatmentAreas($first: Int, $includeSamples: Boolean) {
      viewer {
        id
        patient {
          id
          activitiesConnection(first: $first, includeSamples: $includeSamples) {
            count
            totalCount
            activities {
              __typename
              ...Treatment
              ... on PatientTransaction {
                productsConnection {
                  edges {
                    treatmentAreasConnection {
                      nodes {
                        id
                        name
                      }
                    }
                  }
                }
              }
              ...Migration
            }
          }
        }
      }
    }
  `,
  [TREATMENT_FRAGMENT, MIGRATION_FRAGMENT],
);

type Answer = ResultOf<typeof PROFILE_TREATMENT_HISTORY_QUERY>;

const connectionOf = ({ viewer }: Answer) => viewer?.patient?.activitiesConnection;

export type HistoryItem = NonNullable<ReturnType<typeof connectionOf>>['activities'][number];

export function useTreatmentHistoryQuery() {
  const { consumer_transactionSamplesAndTreatmentAreas_mobile: samples } = useFeatureFlags();
  const query: TypedDocumentNode<Answer, VariablesOf<typeof WITH_SAMPLES_AND_AREAS_QUERY>> = samples.enabled
    ? WITH_SAMPLES_AND_AREAS_QUERY
    : PROFILE_TREATMENT_HISTORY_QUERY;

  const history = usePagedQuery(query, {
    variablesFor: (first) => (samples.enabled ? { first, includeSamples: false } : { first }),
    read: (answer) => ({ rows: connectionOf(answer)?.activities, total: connectionOf(answer)?.totalCount }),
    keepsRows: true,
  });

  useLogError(history.error, {
    message: 'useTreatmentHistoryQuery--error',
    tags: {
      action: 'Navigating to treatment history screen from profile menu',
      component: 'useTreatmentHistoryQuery',
      error: toJson(history.error),
      query: 'PROFILE_TREATMENT_HISTORY_QUERY',
      screen: 'TreatmentHistoryScreen',
    },
  });

  return history;
}
