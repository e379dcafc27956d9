import { mapISISlugToContentfulBrandId } from '@vesk/content/brandCodeIds';
import type { ImportantSafetyInformation } from '@vesk/content/types';
import { Pressable, StyleSheet, View } from 'react-native';

import { NextCardIconRight } from '@/assets/icons/icons';
import { LoadFailure } from '@/components/states/LoadFailure';
import { CardSafetyLines, DetailRow, OfferDetailsBrands } from '@/components/walletCard/CardDetailParts';
import { CardImage } from '@/components/walletCard/CardImage';
import { veskColors } from '@/design/theme/veskColors';
import { BodyMediumRegular, BodySmallRegular, CaptionMediumRegular } from '@/design/typography/elements';
import { OfferDetailsHTMLContent } from '@/features/Offers/OfferDetailsHTMLContent';
import {
  offerDetailsValue,
  safetyBrandsOf,
  type OfferOverview,
  type OfferProvider,
} from '@/features/Offers/offerOverview';
import { TermsAndConditions } from '@/features/Offers/TermsAndConditions';
import { testIDs } from '@/shared/testIDs';

type OfferDetailsProps = {
  offer: OfferOverview;
  isiData?: ImportantSafetyInformation;
  onCopyCode: () => void;
  /** Absent where the practice has no page. */
  onLearnMore?: () => void;
  showTermsAndConditions: boolean;
  onTermsShown: () => void;
};

const ids = testIDs.wallet;

export function OfferDetails(props: OfferDetailsProps) {
  const { offer, isiData, onCopyCode, onLearnMore, showTermsAndConditions, onTermsShown } = props;

  return (
    <View style={styles.details}>
      <View style={styles.columns}>
        <DetailRow
          label="Value"
          value={offerDetailsValue(offer.value)}
          valueTestID={ids.offerShortValueText}
          style={styles.fill}
        />
        <DetailRow
          label="Expiration"
          value={offer.expirationLongDate ?? offer.expirationDate}
          valueTestID={ids.offerExpirationDateText}
          style={styles.fill}
        />
      </View>
      {offer.description ? (
        <DetailRow label="Description" labelTestID={ids.offerDescriptionText}>
          <OfferDetailsHTMLContent html={offer.description} />
        </DetailRow>
      ) : null}
      <OfferDetailsBrands
        contentfulData={isiData}
        brandCodeIds={mapISISlugToContentfulBrandId(offer.isiSlugs)}
        testId={ids.offerBrandsText}
      />
      {offer.externalDiscountCode ? (
        <DetailRow
          label="Promo Code"
          value={offer.externalDiscountCode}
          valueTestID={ids.offerBrandsText}
          onCopy={onCopyCode}
        />
      ) : null}
      {offer.provider?.title ? (
        <DetailRow label="Valid only at">
          <ProviderBox provider={offer.provider} onLearnMore={onLearnMore} />
        </DetailRow>
      ) : null}
      {!offer.isPracticeKnown && <LoadFailure subject="the practices for this offer" style={styles.missing} />}
      {offer.terms === undefined ? (
        <LoadFailure subject="the rest of this offer" style={styles.missing} />
      ) : (
        <TermsAndConditions text={offer.terms} expand={showTermsAndConditions} onExpanded={onTermsShown} />
      )}
      <CardSafetyLines data={isiData} codeIds={safetyBrandsOf(offer)} />
    </View>
  );
}

function ProviderBox({ provider, onLearnMore }: { provider: OfferProvider; onLearnMore?: () => void }) {
  const { logo, title, address } = provider;
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        {logo ? <CardImage picture={logo} style={styles.logo} /> : <View style={[styles.circle, styles.noLogo]} />}
        <View style={styles.fill}>
          <BodyMediumRegular testID={ids.offerCTAProviderName}>{title}</BodyMediumRegular>
          {address.line1 ? (
            <CaptionMediumRegular style={styles.address}>{`${address.line1}\n${address.line2}`}</CaptionMediumRegular>
          ) : null}
        </View>
      </View>
      {onLearnMore && (
        <Pressable
          accessibilityRole="button"
          onPress={onLearnMore}
          style={styles.row}
          testID={ids.offerDetailsLearnMoreButton}
        >
          <BodySmallRegular style={styles.fill}>Learn More</BodySmallRegular>
          <View style={styles.circle}>
            <NextCardIconRight />
          </View>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { paddingHorizontal: 16 },
  missing: { paddingTop: 24 },
  columns: { flexDirection: 'row', gap: 16 },
  fill: { flex: 1 },
  box: { marginTop: 8, padding: 16, gap: 16, borderRadius: 12, backgroundColor: veskColors.linen },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  logo: { width: 48, height: 48, borderRadius: 24 },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: veskColors.pearlBush,
    backgroundColor: veskColors.white,
  },
  noLogo: { width: 40, height: 40 },
  address: { color: veskColors.mediumGray },
});
