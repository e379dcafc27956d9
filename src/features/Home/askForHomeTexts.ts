import { ARTICLE_CARDS_QUERY, ArticleCardsCodeID } from '@vesk/content/articleDocuments';
import { ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY } from '@vesk/content/safetyDocuments';

import { getCmsClient } from '@/services/content/cmsClients';
import { ActionCardsCodeID } from '@/services/content/codeIds';
import { askForContentAhead } from '@/services/content/useContentEntries';

export const homeActionCards = {
  codeId: ActionCardsCodeID.homeScreenActionCardSection,
  contentType: 'blockActionCardCollection',
};

/**
 * Sends for the editors' texts that Home shows first, before it opens. Those further down are left to their sections:
 * on a slow line their pictures would come before the ones that she is looking at.
 */
export function askForHomeTexts(environment: string) {
  const client = getCmsClient(environment);
  // After a failure the sections ask by themselves.
  const ask = (query: Parameters<typeof client.query>[0]) => void client.query(query).catch(() => {});

  askForContentAhead(homeActionCards);
  ask({ query: ARTICLE_CARDS_QUERY, variables: { codeId: ArticleCardsCodeID.featuredSection } });
  for (const query of [ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY]) ask({ query });
}
