import { settings } from '@/services/config/settings';

const LARGE_CARDS = `${settings.pictures.mediaHost}/image/upload/v1680537600/vesk/wallet-image/cards/gift-cards/gift-card-large`;
const GENERIC_CARD = `${LARGE_CARDS}/vesk-large_v4k2m9.png`;

/** Addresses of artwork that older gift cards still carry, and the card image that has replaced each. */
export const LEGACY_GIFT_CARD_IMAGES: Readonly<Record<string, string>> = {};

export function getGiftCardImage(url?: string | null): string {
  return url ? (LEGACY_GIFT_CARD_IMAGES[url] ?? url) : GENERIC_CARD;
}
