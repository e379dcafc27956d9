/** Lets a press finish its feedback before the page changes. */
export const delayedFunction = (action: () => void) => () => void setTimeout(() => action(), 200);

export const isMatchingId = (id: string) => (item?: { id?: string } | null) => item?.id === id;

/** The card that the route names, else the first. */
export const selectCard = <Card extends { id?: string }>(cards: readonly Card[], cardId = ''): Card | undefined =>
  cards.find(isMatchingId(cardId)) ?? cards[0];

export const replaceCardDescriptionHTML = (html: string) => html.replace(/<\/?(p|div)>|\r?\n/g, '');
