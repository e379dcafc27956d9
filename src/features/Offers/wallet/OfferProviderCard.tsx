import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { ArrowRight } from '@/assets/icons/icons';
import { veskColors } from '@/design/theme/veskColors';
import { designTokens } from '@/design/tokens/designTokens';
import {
  BodyExtraSmallRegular,
  BodyMediumRegular,
  BodySmallRegular,
  CaptionLargeRegular,
} from '@/design/typography/legacy';
import { testIDs } from '@/shared/testIDs';

type OfferProviderCardProps = {
  logo?: ReactNode;
  title: string;
  details: string[];
  address: string;
  onPressMore?: () => void;
};

const ids = testIDs.wallet;

export function OfferProviderCard({ logo, title, details, address, onPressMore }: OfferProviderCardProps) {
  return (
    <View testID={ids.offerProviderCard}>
      <BodyExtraSmallRegular style={styles.caption}>VALID ONLY AT</BodyExtraSmallRegular>
      <View style={styles.card}>
        <View style={styles.row}>
          {logo}
          <BodyMediumRegular style={styles.fill} testID={ids.offerProviderCardTitle}>
            {title}
          </BodyMediumRegular>
        </View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pills}>
          {details.map((detail, index) => (
            <View key={`offer-provider-card-${index}`} style={styles.pill}>
              <BodyExtraSmallRegular style={styles.detail} testID={ids.offerProviderCardDetail}>
                {detail}
              </BodyExtraSmallRegular>
            </View>
          ))}
        </ScrollView>
        <BodySmallRegular style={styles.address} testID={ids.offerProviderCardAddress}>
          {address}
        </BodySmallRegular>
        <View style={styles.row}>
          <CaptionLargeRegular style={[styles.fill, styles.more]}>Learn more</CaptionLargeRegular>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Learn more"
            onPress={onPressMore}
            style={styles.button}
            testID={ids.offerProviderCardMore}
          >
            <ArrowRight color={veskColors.black} />
          </Pressable>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { padding: 8, color: designTokens.color.colorTextNeutralPlaceHolder },
  card: { padding: 16, gap: 16, borderRadius: 12, backgroundColor: veskColors.linen },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  fill: { flex: 1 },
  pills: { gap: 8 },
  pill: { paddingVertical: 4, paddingHorizontal: 8, borderRadius: 20, backgroundColor: veskColors.skin100 },
  detail: { color: veskColors.fuscousGray },
  address: { color: veskColors.dimGray },
  more: { color: veskColors.roseTaupe, textTransform: 'uppercase' },
  button: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: designTokens.color.colorIconNeutralWhite,
    boxShadow: '0 1px 2.22px rgba(0, 0, 0, 0.22)',
  },
});
