import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { TrashCanIcon2 } from '@/assets/icons/featureIcons';
import { GiftCardPlusIcon } from '@/assets/icons/giftCardIcons';
import { TierHeader } from '@/components/headers/TierHeader';
import { CardsUnavailable } from '@/components/walletCard/CardDetailParts';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { designTokens } from '@/design/tokens/designTokens';
import { BodySmallRegular, CaptionMediumRegular } from '@/design/typography/elements';
import { ContainedButton } from '@/features/GiftCards/ContainedButton';
import { TermsAndConditions } from '@/features/Offers/TermsAndConditions';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { GiftCardEmptyPlaceholder, GiftCardEmptyPlaceholderDEPRECATED } from './emptyPlaceholders';

type GiftCardsLayoutProps = {
  isKestrin?: boolean;
  isGCRedesignEnabled?: boolean;
  isEmpty?: boolean;
  walletLoading?: boolean;
  hasFailed?: boolean;
  carousel?: ReactNode;
  selectedCardDetails?: ReactNode;
  isiMessage?: ReactNode;
  goBack?: () => void;
  onAddGiftCardPress?: () => void;
  onAddGiftCardByCodePress?: () => void;
  onBuyGiftCardPress?: () => void;
  onSendGiftCardPress?: () => void;
  onTermsConditionsPress?: () => void;
  onRemoveCardPress?: () => void;
};

const { color } = designTokens;
const ids = testIDs.wallet;

export function GiftCardsLayout(props: GiftCardsLayoutProps) {
  const { isKestrin, isGCRedesignEnabled, isEmpty = true, walletLoading } = props;
  const { Text } = useElements().theme.Color;

  return (
    <View style={styles.screen} testID={ids.giftCards} fsClass={replayClasses.unmask}>
      <TierHeader
        title="Gift Cards"
        titleTestID={ids.walletCardHeader}
        backTitle="Wallet"
        backButtonNavigation={props.goBack}
        isKestrinMember={isKestrin}
        headerButton={<AddButton {...props} />}
      />
      <ScrollView contentContainerStyle={[styles.body, !isGCRedesignEnabled && styles.spread]}>
        <Body {...props} isEmpty={isEmpty} />
      </ScrollView>
      {!isGCRedesignEnabled && !isEmpty && !walletLoading && (
        <CardDetailsFooter>
          <ContainedButton
            title="Send This Card as a Gift"
            type="outline"
            variant="alternate"
            titleStyle={{ color: Text.Neutral.Interactive.Enable }}
            onPress={props.onSendGiftCardPress}
            testID={ids.giftSendCardButton}
          />
        </CardDetailsFooter>
      )}
    </View>
  );
}

function Body(props: GiftCardsLayoutProps) {
  const { isGCRedesignEnabled, isEmpty, onBuyGiftCardPress } = props;

  if (props.walletLoading) return <ActivityIndicator color={color.paletteNeutral50} style={styles.spinner} />;
  if (isEmpty && props.hasFailed) return <CardsUnavailable what="gift cards" />;
  if (isEmpty && !isGCRedesignEnabled)
    return <GiftCardEmptyPlaceholderDEPRECATED onBuyGiftCardPress={onBuyGiftCardPress} />;
  if (isEmpty) {
    return (
      <GiftCardEmptyPlaceholder
        onBuyGiftCardPress={onBuyGiftCardPress}
        onAddGiftCardPress={props.onAddGiftCardByCodePress}
      />
    );
  }

  return (
    <>
      <View style={styles.carousel}>{props.carousel}</View>
      <View style={styles.details}>
        {props.selectedCardDetails}
        {!isGCRedesignEnabled && (
          <>
            <TermsAndConditions onPress={props.onTermsConditionsPress} />
            <Pressable
              accessibilityRole="button"
              onPress={props.onRemoveCardPress}
              style={styles.remove}
              testID="remove-card-button"
            >
              <TrashCanIcon2 />
              <CaptionMediumRegular style={styles.removeText}>Remove This Card</CaptionMediumRegular>
            </Pressable>
          </>
        )}
      </View>
      <View style={styles.details}>{props.isiMessage}</View>
    </>
  );
}

function AddButton({ isKestrin, isGCRedesignEnabled, onAddGiftCardPress }: GiftCardsLayoutProps) {
  const { Icon, Border } = useElements().theme.Color;
  const ink = isKestrin ? Icon.Neutral.Interactive['Inverted enable'] : Icon.Neutral.Default;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Add a gift card"
      hitSlop={8}
      onPress={onAddGiftCardPress}
      style={isGCRedesignEnabled ? [styles.pill, { borderColor: Border.Neutral['Subtle 2'] }] : styles.plus}
      testID={ids.walletHeaderRightActionButton}
    >
      <GiftCardPlusIcon color={ink} {...(isGCRedesignEnabled && { width: 10, height: 10 })} />
      {isGCRedesignEnabled && <BodySmallRegular style={{ color: ink }}>Add</BodySmallRegular>}
    </Pressable>
  );
}

export function CardDetailsFooter({ children }: { children: ReactNode }) {
  return <View style={styles.footer}>{children}</View>;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.colorSectionBgNeutralWhite },
  body: { flexGrow: 1, paddingBottom: 150 },
  spread: { justifyContent: 'space-between' },
  spinner: { height: 360 },
  carousel: { paddingTop: 24 },
  details: { paddingHorizontal: 16 },
  remove: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 24 },
  removeText: { color: color.paletteError50 },
  plus: { padding: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 999,
  },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 12,
    padding: 16,
    backgroundColor: color.colorSectionBgNeutralWhite,
    borderColor: color.colorBorderNeutralLight,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
});
