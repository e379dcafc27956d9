import { settings } from '@/services/config/settings';
import type { PerkOffer } from '@/services/navigation/routeParams';

const { promotionIds } = settings.perks;
const [genericName] = /\(.+\)/.exec(settings.productNames.serevo) ?? [];

export const perkOffers = {
  serevo: {
    title: `Serevo® Cosmetic ${genericName}`,
    shortTitle: 'Serevo® Cosmetic',
    slug: 'serevo',
    isiSlug: 'consumer_serevo',
    promotionId: promotionIds.serevo,
    subtext: 'Up to 50 units,\nadditional injection fees may apply.',
  },
  ondira: {
    title: 'Ondira® Pellar',
    slug: 'ondira',
    isiSlug: 'consumer_ondira',
    promotionId: promotionIds.ondira,
    subtext: 'Up to two syringes,\nadditional injection fees may apply.',
  },
} satisfies Record<string, PerkOffer>;

export const PERK_TERMS_LINK = `[Terms & Conditions](${settings.outsidePages.perkTerms})`;
