import { graphql, type ResultOf } from '@/services/graphql/programme';
import { OFFER_ORGANIZATION_FRAGMENT, OFFER_TEXT_MESSAGE_FRAGMENT } from '@/services/wallet/fragments';

export const PROMOTION = graphql(`
  fragment Promotion on Promotion @_unmask {
    id
    name
    displayName
    imageURL
    imageAltText
    summary
    description
    terms
    type
    expiration {
      format(layout: "MM.DD.YY", timezone: "Pacific/Honolulu")
    }
    expirationDateTime: expiration {
      format(layout: "YYYY-MM-DDTHH:mm", timezone: "Pacific/Honolulu")
    }
    value {
      unit
      quantity
    }
    isisConnection {
      isis {
        id
        name
        isBoxedWarning
        prescribingInformation {
          url
          statementHTML
        }
        medicationGuideUrl
        content {
          majorStatementFirstLineHTML
          consumerHTML
          providerHTML
        }
        consumerContent {
          slug
          title {
            source
          }
          shortTitle {
            source
          }
          main {
            source
          }
        }
      }
    }
  }
`);

export const PRACTICE_OFFER_DETAILS_QUERY = graphql(
  `
    query PracticeOfferDetails($offerId: ID!) {
      promotion(id: $offerId) {
        ...Promotion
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
          isisConnection {
            isis {
              consumerContent {
                slug
                shortTitle {
                  format
                  source
                  render
                }
                title {
                  format
                  source
                  render
                }
                main {
                  format
                  source
                  render
                }
              }
            }
          }
          productsConnection {
            edges {
              node {
                id
                internalName
              }
            }
          }
          imageDisclaimerText
        }
      }
    }
  `,
  [PROMOTION, OFFER_ORGANIZATION_FRAGMENT, OFFER_TEXT_MESSAGE_FRAGMENT],
);

export type DetailedOffer = NonNullable<ResultOf<typeof PRACTICE_OFFER_DETAILS_QUERY>['promotion']>;

export const CREATE_CONTACT_LINK_MUTATION = graphql(`
  mutation providerMarketingCampaignCreateContactLink($input: ProviderMarketingCampaignCreateContactLinkInput!) {
    providerMarketingCampaignCreateContactLink(input: $input) {
      __typename
      ... on ProviderMarketingCampaignCreateContactLinkSuccess {
        shortLink
      }
      ... on ProviderMarketingCampaignCreateContactLinkFailure {
        error {
          code
          message
          friendlyMessage
        }
      }
    }
  }
`);
