import { ActionCardsCodeID } from '@/services/content/codeIds';

export const homeActionCards = {
  codeId: ActionCardsCodeID.homeScreenActionCardSection,
  contentType: 'blockActionCardCollection',
};
