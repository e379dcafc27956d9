import { graphql, type ResultOf } from '@/services/graphql/programme';

export const ArticleMeta = graphql(`
  fragment ArticleMeta on CMSMetadata @_unmask {
    slug
    segmentMetadata {
      productName
      areaOfConcern
      contentType
      contentHeadline
      contentCampaign
      contentPublishDate
      consumerJourney
      visualType
      tags
    }
    seoMetadata {
      title
      metaTags {
        name
        content
      }
    }
  }
`);

export const TREATMENT_GUIDE_BY_SLUG_QUERY = graphql(
  `
    query treatmentGuideBySlug($slug: String!) {
      treatmentGuideBySlug(slug: $slug) {
        meta {
          ...ArticleMeta
        }
        content {
          ... on TreatmentGuideContentLongForm {
            treatmentHero {
              breadcrumb
              image {
                src
                alt
                title
                disclaimer
              }
              title {
                format
                source
              }
              subHeading {
                format
                source
              }
              description {
                format
                source
              }
              facts {
                label
                description
              }
            }
            factSheet {
              title {
                format
                source
              }
              titleFact {
                label
                description
              }
              facts {
                label
                description
              }
            }
            questionSheet {
              sections {
                content {
                  __typename
                  ... on QuestionSheetSectionContentIntro {
                    anchor
                    title {
                      format
                      source
                    }
                    description {
                      format
                      source
                    }
                    isi {
                      format
                      source
                    }
                    image {
                      src
                      alt
                      title
                      disclaimer
                    }
                  }
                  ... on QuestionSheetSectionContentFaq {
                    anchor
                    title {
                      format
                      source
                    }
                    description {
                      format
                      source
                    }
                    faq {
                      title {
                        format
                        source
                      }
                      description {
                        format
                        source
                      }
                    }
                  }
                }
              }
            }
            isis {
              nodes {
                slug
                shortTitle {
                  format
                  source
                }
                title {
                  format
                  source
                }
                main {
                  format
                  source
                }
              }
            }
            legal {
              title {
                format
                source
              }
              main {
                format
                source
              }
            }
          }
        }
      }
    }
  `,
  [ArticleMeta],
);

type Guide = NonNullable<ResultOf<typeof TREATMENT_GUIDE_BY_SLUG_QUERY>['treatmentGuideBySlug']>;
export type GuideContent = NonNullable<Guide['content']>;
export type GuideMeta = Guide['meta'];
