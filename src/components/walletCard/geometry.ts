import { useScreenWidth } from '@/design/layout/useScreenWidth';

/** The room below a card's face for its shadow. */
export const CARD_SHADOW_PADDING_BOTTOM = 18;
export const HALF_CARD_HEIGHT = 80;
export const CARD_RADIUS = 16;

export const topCorners = { borderTopLeftRadius: CARD_RADIUS, borderTopRightRadius: CARD_RADIUS };

/** The size of a full card, the room for its shadow included. */
export function useCardSize(isSingle = false) {
  const width = useScreenWidth() - (isSingle ? 32 : 54);
  return { width, height: (width * 9) / 16 + CARD_SHADOW_PADDING_BOTTOM };
}
