import type { TypedDocumentNode } from '@apollo/client';
import { visit } from 'graphql';

import { settings } from '@/services/config/settings';
import { graphql } from '@/services/graphql/content';

/** Names the one entry that holds the safety lines; its id differs from build to build. */
const forThisBuild = <Data, Variables>(document: TypedDocumentNode<Data, Variables>): TypedDocumentNode<Data, Variables> =>
  visit(document, { StringValue: (node) => ({ ...node, value: settings.content.isiEntryId }) });

export const ISI_TEMPLATES_QUERY = forThisBuild(
  graphql(`
    query TemplatesCollectionQueryToImportantSafetyInformation {
      importantSafetyInformation(id: "ISI_ENTRY_ID") {
        templatesCollection(limit: 10) {
          items {
            internalName
            codeId
            isiHeaderTemplate {
              json
            }
            isiLinkTemplate {
              json
              links {
                entries {
                  hyperlink {
                    sys {
                      id
                    }
                    ... on Link {
                      url
                      internalName
                      forceOpenSameTab
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  `),
);

export const LONG_BRAND_NAMES_QUERY = forThisBuild(
  graphql(`
    query LongBrandNamesCollectionQueryToImportantSafetyInformation {
      importantSafetyInformation(id: "ISI_ENTRY_ID") {
        longBrandNamesCollection(limit: 10) {
          items {
            codeId
            fullBrandName
            shortBrandName
            consumerImportantSafetyInformation {
              json
              links {
                entries {
                  hyperlink {
                    sys {
                      id
                    }
                    ... on Link {
                      url
                      forceOpenSameTab
                    }
                  }
                }
              }
            }
            abbreviatedImportantSafetyInformation {
              json
              links {
                entries {
                  hyperlink {
                    sys {
                      id
                    }
                    ... on Link {
                      url
                      forceOpenSameTab
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  `),
);

export const SHORT_BRAND_NAMES_QUERY = forThisBuild(
  graphql(`
    query ShortBrandNameCollectionQueryToImportantSafetyInformation {
      importantSafetyInformation(id: "ISI_ENTRY_ID") {
        shortBrandNameCollection(limit: 10) {
          items {
            codeId
            fullBrandName
            shortBrandName
            consumerImportantSafetyInformation {
              json
              links {
                entries {
                  hyperlink {
                    sys {
                      id
                    }
                    ... on Link {
                      url
                      forceOpenSameTab
                    }
                  }
                }
              }
            }
            abbreviatedImportantSafetyInformation {
              json
              links {
                entries {
                  hyperlink {
                    sys {
                      id
                    }
                    ... on Link {
                      url
                      forceOpenSameTab
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  `),
);

export const ISI_BY_BRAND_QUERY = graphql(`
  query isiByBrand($fullBrandNames: [String!]) {
    brandCollection(where: { OR: [{ fullBrandName_in: $fullBrandNames }] }, limit: 20) {
      items {
        sys {
          id
        }
        fullBrandName
        shortBrandName
        consumerImportantSafetyInformation {
          json
          links {
            entries {
              hyperlink {
                sys {
                  id
                }
                ... on Link {
                  url
                  forceOpenSameTab
                }
              }
            }
          }
        }
      }
    }
  }
`);

export const ISI_BY_BRAND_ID_QUERY = graphql(`
  query isiByBrandCodeId($brandIds: [String!]) {
    brandCollection(where: { OR: [{ codeId_in: $brandIds }] }, limit: 20) {
      items {
        sys {
          id
        }
        fullBrandName
        shortBrandName
        consumerImportantSafetyInformation {
          json
          links {
            entries {
              hyperlink {
                sys {
                  id
                }
                ... on Link {
                  url
                  forceOpenSameTab
                }
              }
            }
          }
        }
        abbreviatedImportantSafetyInformation {
          json
          links {
            entries {
              hyperlink {
                sys {
                  id
                }
                ... on Link {
                  url
                  forceOpenSameTab
                }
              }
            }
          }
        }
      }
    }
  }
`);
