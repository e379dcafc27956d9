import { graphql } from '@/services/graphql/content';

/** The code ids of the article collections, by where they are shown. */
export const ArticleCardsCodeID = {
  featuredSection: 'featuredSection',
  discoverSection: 'discoverSection',
  discoverPage: 'discoverPage',
} as const;

export const ARTICLE_CARDS_METADATA_QUERY = graphql(`
  query articleCardsMetadataQuery($codeId: String!) {
    composeCardsCollection(where: { codeId: $codeId }, limit: 1) {
      items {
        sys {
          id
        }
        cardsCollection {
          items {
            sys {
              id
            }
            metaConcernAreaCollection(limit: 10) {
              items {
                sys {
                  id
                }
                value
              }
            }
            metaProductCollection(limit: 10) {
              items {
                sys {
                  id
                }
                value
              }
            }
            metaUserJourneyCollection(limit: 10) {
              items {
                sys {
                  id
                }
                value
              }
            }
            metaContentVisualCollection(limit: 10) {
              items {
                sys {
                  id
                }
                value
              }
            }
            metaContentTagsCollection(limit: 10) {
              items {
                sys {
                  id
                }
                value
              }
            }
          }
        }
      }
    }
  }
`);

const heroImage = graphql(`
  fragment HeroImage on BlockImage @_unmask {
    sys {
      id
    }
    imageDisclaimer: disclaimer {
      json
    }
    textColor
    image {
      cloudinaryImage
      alt
      sys {
        id
      }
    }
  }
`);

const heroVideo = graphql(`
  fragment HeroVideo on BlockVideo @_unmask {
    sys {
      id
    }
    disclaimer
    disclaimerTextColor
    video {
      cloudinaryVideo
      poster {
        cloudinaryImage
        alt
      }
      sys {
        id
      }
    }
  }
`);

export const ARTICLE_CARDS_QUERY = graphql(
  `
    query articlesQuery($codeId: String!, $limitNumCards: Int) {
      composeCardsCollection(where: { codeId: $codeId }, limit: 1) {
        items {
          headline
          subhead
          sys {
            id
          }
          cardsCollection(limit: $limitNumCards) {
            total
            items {
              breadcrumb
              headline
              cardSummary
              redirectTo
              redirectNotification
              slug
              campaignId
              campaignName
              contentId
              approvedDate
              sys {
                id
              }
              hero {
                ...HeroImage
                ...HeroVideo
              }
              mobileHero {
                ...HeroImage
                ...HeroVideo
              }
              brandsCollection {
                items {
                  sys {
                    id
                  }
                  codeId
                  shortBrandName
                }
              }
            }
          }
        }
      }
    }
  `,
  [heroImage, heroVideo],
);
