import { mapISISlugToContentfulBrandId } from '@vesk/content/brandCodeIds';
import { canNameBrands } from '@vesk/content/isiTemplates';
import { StyleSheet } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular, HeadlineMediumMedium } from '@/design/typography/elements';
import type { CheckInPromotion } from '@/features/CheckIn/documents';
import { slugOf } from '@/features/Offers/offerBrands';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { useOnMount } from '@/shared/hooks/useOnMount';
import { testIDs } from '@/shared/testIDs';

import { CheckInOfferLayout } from './CheckInOfferLayout';
import { headlineOf } from './headline';

const ids = testIDs.vantro.checkInOffer;

/** The won offer, as the older and the newer check-in both show it. */
export function WonOffer({ promotion }: { promotion: CheckInPromotion }) {
  const { screen } = useAnalytics();
  const { Brand, Neutral } = useElements().theme.Color.Text;
  const { isiData } = useSafetyInformation();
  const slugs = promotion.isisConnection?.isis.flatMap((record) => slugOf(record) ?? []);
  const isNameable = canNameBrands(isiData, mapISISlugToContentfulBrandId(slugs));
  const { kind, lead, highlight } = headlineOf(isNameable ? promotion : {});
  const support = { color: Neutral.Support };
  useOnMount(() => screen(AnalyticsConstants.eventSourceUrl.vantroOfferScreen));

  return (
    <CheckInOfferLayout
      promotion={isNameable ? promotion : { ...promotion, isisConnection: null }}
      expirationDate={promotion.expirationISO?.format}
      secondaryButtonText="Explore Financing Options"
      title={
        <HeadlineMediumMedium
          role="heading"
          adjustsFontSizeToFit
          numberOfLines={4}
          style={styles.title}
          testID={`${ids.title}-${kind}`}
        >
          {lead}
          {highlight ? (
            <HeadlineMediumMedium style={{ color: Brand.Default }} testID={ids.highlightedText}>
              {` ${highlight}!`}
            </HeadlineMediumMedium>
          ) : null}
        </HeadlineMediumMedium>
      }
      termsAndConditions={
        <BodySmallRegular style={[support, styles.terms]} testID={ids.termsAndConditions}>
          Limited-time offer.{' '}
          <BodySmallRegular style={[support, styles.underline]} testID={ids.termsAndConditionsUnderline}>
            Terms and Conditions
          </BodySmallRegular>{' '}
          apply.
        </BodySmallRegular>
      }
    />
  );
}

const styles = StyleSheet.create({
  title: { color: '#fff', textAlign: 'center', marginTop: 8 },
  terms: { textAlign: 'center' },
  underline: { textDecorationLine: 'underline' },
});
