export const CARD_GAP = 16;

export const carouselItemWidth = (windowWidth: number) => windowWidth - 56;

/** The first and the last card rest at their edges of the window, all others in its middle. */
export function carouselOffsets(count: number, windowWidth: number) {
  const step = carouselItemWidth(windowWidth) + CARD_GAP;
  return Array.from({ length: count }, (_, index) => index && step * index - (index === count - 1 ? 24 : 12));
}
