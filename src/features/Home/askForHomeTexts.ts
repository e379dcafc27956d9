import { ARTICLE_CARDS_QUERY, ArticleCardsCodeID } from '@vesk/content/articleDocuments';
import { ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY } from '@vesk/content/safetyDocuments';

import { ContentModel } from '@/features/Content/entries';
import { atMost } from '@/platform/atMost';
import { getCmsClient } from '@/services/content/cmsClients';
import { ActionCardsCodeID } from '@/services/content/codeIds';
import { askForContentAhead } from '@/services/content/useContentEntries';

export const homeActionCards = {
  codeId: ActionCardsCodeID.homeScreenActionCardSection,
  contentType: 'blockActionCardCollection',
};

export const homeBrandCards = { codeId: 'logoBrandCardCarousel', contentType: ContentModel.CarouselCardCarousel };

/** The brands' texts wait no longer for those above them, which a slow line brings well before. */
const PATIENCE_MS = 5000;

/**
 * Sends for the editors' texts that Home shows first, before it opens. The brands get theirs last, or on a slow line
 * their pictures would come before those of the articles, which she is looking at. What is further down can wait.
 */
export function askForHomeTexts(environment: string) {
  const client = getCmsClient(environment);
  askForContentAhead(homeActionCards);
  // After a failure the sections ask by themselves.
  const articles = Promise.allSettled([
    client.query({ query: ARTICLE_CARDS_QUERY, variables: { codeId: ArticleCardsCodeID.featuredSection } }),
    ...[ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY].map((query) => client.query({ query })),
  ]);
  askForContentAhead(homeBrandCards, atMost(PATIENCE_MS, articles));
}
