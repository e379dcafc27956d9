import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { designTokens } from '@/design/tokens/designTokens';
import {
  BodyLargeBold,
  CaptionLargeMedium,
  CaptionMediumRegular,
  HeadlineMediumMedium,
} from '@/design/typography/elements';
import { CherryLogo } from '@/features/PaymentPlans/assets/marks';

type CardBrand = { icon: ReactElement; color: string };

type BrandCardProps = {
  /** One or two brands. */
  brands?: CardBrand[];
  headlineCaptionText: string;
  headlineText: string;
  headlineDescriptionText: string;
  disclaimerText: string;
  testID: string;
};

const { color } = designTokens;

export function BrandCard({ brands = [], testID, ...texts }: BrandCardProps) {
  return (
    <View style={styles.card} testID={testID}>
      {(brands.length === 1 || brands.length === 2) && <BrandBand brands={brands} />}
      <View style={styles.body}>
        <CaptionMediumRegular style={styles.caption}>{texts.headlineCaptionText}</CaptionMediumRegular>
        <HeadlineMediumMedium style={styles.line}>{texts.headlineText}</HeadlineMediumMedium>
        <CaptionLargeMedium style={styles.line}>{texts.headlineDescriptionText}</CaptionLargeMedium>
        <CherryLogo color={color.colorIconNeutralBlack} width={63} height={18} testID={`${testID}-cherry-logo`} />
        <CaptionMediumRegular style={styles.disclaimer}>{texts.disclaimerText}</CaptionMediumRegular>
      </View>
    </View>
  );
}

function BrandBand({ brands }: { brands: CardBrand[] }) {
  return (
    <View style={styles.band}>
      {brands.map((brand) => (
        <View key={brand.color} style={[styles.brand, { backgroundColor: brand.color }]}>
          {brand.icon}
        </View>
      ))}
      {brands.length === 2 && (
        <View style={[StyleSheet.absoluteFill, styles.brand]}>
          <BodyLargeBold style={styles.plus}>+</BodyLargeBold>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: color.colorSectionBgNeutralExtraLight,
  },
  band: { flexDirection: 'row', height: 65 },
  brand: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  plus: { color: color.colorTextNeutralWhiteAlpha100 },
  body: { alignItems: 'center', paddingHorizontal: 16, paddingTop: 32, paddingBottom: 24 },
  caption: { textTransform: 'uppercase', letterSpacing: 1 },
  line: { textAlign: 'center', marginBottom: 4 },
  disclaimer: { textAlign: 'center', marginTop: 32 },
});
