import { Pressable, StyleSheet, View } from 'react-native';

import { RightArrowIcon } from '@/assets/icons/featureIcons';
import { EmptyCardsIllustration } from '@/components/walletCard/CardDetailParts';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumRegular, BodySmallRegular, CaptionSmallRegular } from '@/design/typography/legacy';
import { testIDs } from '@/shared/testIDs';

const { colorIconBrandDefault, colorTextNeutralPlaceHolder } = designTokens.color;

export function OffersEmptyPlaceholder(props: { onCtaPress?: () => void; isGCRedesignEnabled?: boolean }) {
  return (
    <View style={styles.column} testID={testIDs.wallet.offersEmptyPlaceholder}>
      <EmptyCardsIllustration isOutlined={!props.isGCRedesignEnabled} />
      <BodyMediumRegular>You have no offers right now</BodyMediumRegular>
      <BodySmallRegular style={styles.hint}>
        If you’re looking for offers you’ve used, try viewing your treatment history within the profile.
      </BodySmallRegular>
      <Pressable accessibilityRole="button" onPress={props.onCtaPress} style={styles.link}>
        <CaptionSmallRegular style={styles.linkText}>view offer history</CaptionSmallRegular>
        <RightArrowIcon color={colorIconBrandDefault} viewBox="0 0 15 10" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 40 },
  hint: {
    marginTop: 4,
    paddingHorizontal: 40,
    paddingBottom: 16,
    textAlign: 'center',
    color: colorTextNeutralPlaceHolder,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8, paddingHorizontal: 20 },
  linkText: { textTransform: 'uppercase', letterSpacing: 1, color: colorIconBrandDefault },
});
