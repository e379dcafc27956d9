import { StyleSheet, View } from 'react-native';

import { ContainedButton as SharedButton } from '@/components/buttons/ContainedButton';
import { EmptyCardsIllustration } from '@/components/walletCard/CardDetailParts';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumMedium, BodyMediumRegular, BodySmallRegular } from '@/design/typography/legacy';
import { ContainedButton } from '@/features/GiftCards/ContainedButton';
import { testIDs } from '@/shared/testIDs';

const HINT = 'Digital gift cards bought with your account will show up here automatically.';
const { color } = designTokens;
const ids = testIDs.wallet;

export function GiftCardEmptyPlaceholder(props: { onBuyGiftCardPress?: () => void; onAddGiftCardPress?: () => void }) {
  return (
    <View style={styles.column} testID={ids.gitCardsEmptyPlaceholder}>
      <EmptyCardsIllustration isOutlined={false} />
      <BodyMediumMedium style={styles.text}>Your Gift Cards Will Appear Here</BodyMediumMedium>
      <BodySmallRegular style={[styles.text, styles.hint]}>{HINT}</BodySmallRegular>
      <View style={styles.buttons}>
        <ContainedButton
          title="Purchase a Gift Card"
          onPress={props.onBuyGiftCardPress}
          testID={ids.giftCardPurchaseButton}
        />
        <SharedButton
          title="Add a Gift Card by Code"
          type="outline"
          onPress={props.onAddGiftCardPress}
          style={styles.quietButton}
          testID={ids.giftCarAddButton}
        />
      </View>
    </View>
  );
}

export function GiftCardEmptyPlaceholderDEPRECATED({ onBuyGiftCardPress }: { onBuyGiftCardPress?: () => void }) {
  return (
    <View style={styles.column} testID={ids.gitCardsEmptyPlaceholder}>
      <EmptyCardsIllustration isOutlined />
      <BodyMediumRegular style={styles.text}>You have no gift cards right now</BodyMediumRegular>
      <BodySmallRegular style={[styles.text, styles.hint, styles.quiet]}>{HINT}</BodySmallRegular>
      <View style={styles.narrow}>
        <ContainedButton title="Buy a Gift Card" onPress={onBuyGiftCardPress} testID={ids.giftCardBuyButton} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 40, paddingHorizontal: 16 },
  text: { textAlign: 'center', color: color.colorTextNeutralBlackAlpha100 },
  hint: { maxWidth: 326, marginTop: 4, marginBottom: 32 },
  quiet: { color: color.colorTextNeutralPlaceHolder },
  buttons: { alignSelf: 'stretch', gap: 8 },
  quietButton: { height: 56, borderRadius: 8, borderColor: 'transparent', backgroundColor: '#F7F6F5' },
  narrow: { width: 208 },
});
