import { CalendarOutlineIcon } from '@/assets/icons/featureIcons';
import { PhoneIcon } from '@/assets/icons/icons';
import type { OfferOverview, OfferProvider } from '@/features/Offers/offerOverview';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { useLinking } from '@/services/linking/LinkingContext';
import { transformStringDateToDate } from '@/shared/format/dates';

import type { ProviderButton } from './OfferProviderCTA';

/** How the member reaches a practice: by its booking page, else by phone. */
function getOfferProviderCTAButtonPropValues({ bookingUrl, phone }: OfferProvider) {
  if (bookingUrl) return { label: 'book now', Icon: CalendarOutlineIcon, leadType: 'booking URL', url: bookingUrl };
  return phone ? { label: 'call provider', Icon: PhoneIcon, leadType: 'phone number', url: `tel:${phone}` } : null;
}

export function useProviderButton(offer?: OfferOverview): ProviderButton | undefined {
  const { track } = useAnalytics();
  const { openURL } = useLinking();
  const provider = offer?.provider;
  const way = provider && getOfferProviderCTAButtonPropValues(provider);
  if (!offer || !provider || !way) return undefined;
  const { label, Icon, leadType, url } = way;

  const onCtaPress = () => {
    track()?.leadGenerated({
      event_data: {
        action_source: 'Grow offer in wallet',
        activator: 'Grow offer CTA',
        explainer: 'when user indicates they want to contact provider to use offer',
      },
      generation_type: `${leadType} lead`,
      lead_type: leadType,
      offer: {
        offer_activation: 'opt-in',
        offer_brands: offer.isiSlugs,
        offer_claimed: 'true',
        offer_expiration: transformStringDateToDate(offer.expirationLongDate),
        offer_name: offer.displayName,
        offer_name_internal: offer.name,
        offer_type: 'offerCard',
        offer_value: offer.value,
        promotion_id: offer.id,
      },
      provider: {
        address: { shipping: { city: provider.address.city, zip_code: provider.address.zipCode } },
        ids: { business_id: provider.businessId, location_id: provider.locationId, provider_id: provider.providerId },
      },
    });
    openURL(url);
  };

  return { label, icon: <Icon width={16} height={16} />, onCtaPress };
}
