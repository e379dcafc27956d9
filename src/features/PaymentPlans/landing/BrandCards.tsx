import { StyleSheet, View } from 'react-native';

import { designTokens } from '@/design/tokens/designTokens';
import { CaptionMediumRegular } from '@/design/typography/elements';
import { CHERRY_LENDING_PARTNERS_URL, CHERRY_TERMS_OF_SERVICE } from '@/features/Financing/addresses';
import { OndiraLogo, SerevoLogo, ZephroLogo } from '@/features/PaymentPlans/assets/brandLogos';
import { TextLink } from '@/features/PaymentPlans/components/TextLink';
import { TREMACOR_URLS } from '@/services/config/links';
import { readableAddress } from '@/services/config/settings';
import { navigate } from '@/services/navigation/navigation';

import { BrandCard } from './BrandCard';

const { paletteBrandsSerevo, paletteBrandsOndira, paletteBrandsZephro, colorTextNeutralSupport } = designTokens.color;

export function BrandCards() {
  return (
    <View style={styles.cards}>
      <View>
        <BrandCard
          brands={[{ icon: <SerevoLogo testID="serevo-logo-payment-plans-lp" />, color: paletteBrandsSerevo }]}
          headlineCaptionText="Sample Pricing"
          headlineText="$71.43/month"
          headlineDescriptionText="for 6 months, with payment plans by"
          disclaimerText="$71.43/month over 6 months at 0% APR. $71.43 is due at the time of purchase. $500.00 total cost. Based on $500 national average price of a Serevo® Cosmetic treatment."
          testID="serevo-card-payment-plans-lp"
        />
        <SerevoDisclaimer />
      </View>
      <BrandCard
        brands={[{ icon: <ZephroLogo />, color: paletteBrandsZephro }]}
        headlineCaptionText="Sample Pricing"
        headlineText="$442.86/month"
        headlineDescriptionText="for 6 months, with payment plans by"
        disclaimerText="$442.86/month over 6 months at 0% APR. $442.86 is due at the time of purchase. $3,100.00 total cost. Based on $3,100 national average price of a Zephro® treatment."
        testID="zephro-card-payment-plans-lp"
      />
      <BrandCard
        brands={[
          { icon: <SerevoLogo testID="serevo-duo-logo-payment-plans-lp" />, color: paletteBrandsSerevo },
          { icon: <OndiraLogo testID="ondira-duo-logo-payment-plans-lp" />, color: paletteBrandsOndira },
        ]}
        headlineCaptionText="Sample Pricing"
        headlineText="$135/month"
        headlineDescriptionText="for 12 months, with payment plans by"
        disclaimerText="$135.00/month over 12 months at 18.99% APR. $135.00 is due at the time of purchase. Finance charge: $155.00. $1,755.00 total cost. Based on $1,600 national average price of a treatment that includes Serevo® Cosmetic and Ondira®."
        testID="serevo-ondira-card-payment-plans-lp"
      />
    </View>
  );
}

function SerevoDisclaimer() {
  const title = 'Medication Guide';
  const open = () => navigate('WebViewScreen', { uri: TREMACOR_URLS.medicationUrl, title, showShareButton: true });

  return (
    <CaptionMediumRegular style={[styles.finePrint, styles.belowCard]}>
      See Serevo® Cosmetic{' '}
      <TextLink onPress={open} testID="serevo-medication-link-payment-plans-lp">
        {title}
      </TextLink>{' '}
      including Boxed Warning.
    </CaptionMediumRegular>
  );
}

export function DownPaymentDiscliamer() {
  return (
    <CaptionMediumRegular style={[styles.finePrint, styles.belowAllCards]}>
      Down payment in the amount of monthly payment due at the time of purchase. These are examples only. 0% APR and
      other promotional rates subject to eligibility. Exact terms and APR depend on credit score and other factors. Not
      every practice that uses Cherry will offer the payment plan terms listed above. Payment options through Cherry
      Technologies, Inc. are issued by the following lending partners:{' '}
      <Address uri={CHERRY_LENDING_PARTNERS_URL} testID="cherry-lending-partners-link-payment-plans-lp" />. See{' '}
      <Address uri={CHERRY_TERMS_OF_SERVICE} testID="cherry-terms-link-payment-plans-lp" /> for details.
    </CaptionMediumRegular>
  );
}

const Address = ({ uri, testID }: { uri: string; testID: string }) => (
  <TextLink onPress={() => navigate('WebViewScreen', { uri })} testID={testID}>
    {readableAddress(uri)}
  </TextLink>
);

const styles = StyleSheet.create({
  cards: { gap: 24, marginTop: 24 },
  finePrint: { marginHorizontal: 16, color: colorTextNeutralSupport },
  belowCard: { marginTop: 8 },
  belowAllCards: { marginVertical: 24 },
});
