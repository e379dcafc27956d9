import { graphql } from '@/services/graphql/programme';
import { OFFER_ORGANIZATION_FRAGMENT, OFFER_TEXT_MESSAGE_FRAGMENT } from '@/services/wallet/fragments';

export const homeScreenViewerQuery = graphql(
  `
    query homeScreenViewerQuery {
      viewer {
        id
        profile {
          __typename
          firstName
          lastName
          ... on ConsumerProfile {
            id
            internalId
            phoneNumber
            gender
            emailAddress
            birthDate {
              format(layout: "MM.DD.YYYY")
            }
            loyalty {
              id
              points {
                id
                available
                tier
              }
              giftCards {
                id
                code
                valueInCents
                terms
              }
              promotions {
                id
                ... on PatientPromotion {
                  construct {
                    advertisingCampaign {
                      id
                    }
                  }
                  redeemablePractice {
                    id
                    ...OfferOrganization
                    ...OfferTextMessage
                  }
                }
                description
                displayName
                startAt {
                  format
                }
                expiration {
                  format(layout: "MM.DD.YYYY", timezone: "Pacific/Honolulu")
                }
                name
                summary
                terms
                type
                value {
                  unit
                  quantity
                }
                isisConnection {
                  isis {
                    id
                    name
                    consumerContent {
                      slug
                      title {
                        format
                        source
                      }
                      shortTitle {
                        format
                        source
                      }
                      main {
                        format
                        source
                      }
                    }
                    prescribingInformation {
                      statementHTML
                    }
                    content {
                      majorStatementFirstLineHTML
                    }
                  }
                }
                imageURL
                imageAltText
                code
                imageDisclaimerText
              }
            }
          }
        }
      }
    }
  `,
  [OFFER_ORGANIZATION_FRAGMENT, OFFER_TEXT_MESSAGE_FRAGMENT],
);
