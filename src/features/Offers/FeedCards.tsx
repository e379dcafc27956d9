import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskImage } from '@/components/images/VeskImage';
import { useTheme } from '@/design/theme/ThemeProvider';
import { H2, H3, P } from '@/design/typography/headings';
import { promotionValue, type OfferValue } from '@/shared/format/offerValue';

export interface FeedOffer {
  id: string;
  displayName?: string | null;
  imageURL?: string | null;
  imageAltText?: string | null;
  imageDisclaimerText?: string | null;
  expiration?: { format?: string | null } | null;
  isisConnection?: { isis: readonly unknown[] } | null;
  value: OfferValue;
}

interface CardProps {
  item: FeedOffer;
  handleNavigation: (id: string) => void;
  /** The safety block; shown where the item has a safety record. */
  children?: ReactNode;
}

type OfferCardProps = CardProps & { redeemablePracticeComponent?: ReactNode; testID?: string };

const KINDS = {
  offer: {
    label: 'Offer',
    colors: 'offerCards',
    amount: promotionValue,
    buttonTestID: 'offer-card-cta',
    styles: StyleSheet.create({
      container: { paddingVertical: 12 },
      label: { fontSize: 12, letterSpacing: 1, paddingBottom: 8 },
      value: { paddingVertical: 72 },
      valueLabel: { fontSize: 12, letterSpacing: 1 },
      button: { height: 56, marginBottom: 8 },
      buttonTitle: { fontSize: 12, letterSpacing: 1 },
      safety: { marginBottom: 4 },
    }),
  },
  reward: {
    label: 'Reward',
    colors: 'rewardCards',
    amount: ({ quantity }: OfferValue) => `$${quantity}`,
    buttonTestID: 'reward-card-cta',
    styles: StyleSheet.create({
      container: { paddingVertical: 16 },
      label: { fontSize: 14, paddingBottom: 30 },
      value: { paddingVertical: 95 },
      valueLabel: {},
      button: {},
      buttonTitle: {},
      safety: { paddingVertical: 16 },
    }),
  },
} as const;

/** The older feed's cards: dark for an offer with a value, light for a complimentary one. */
export const OfferCard = (props: OfferCardProps) => <FeedCard {...props} kind="offer" />;
export const RewardCard = (props: CardProps) => <FeedCard {...props} kind="reward" />;

function FeedCard(props: OfferCardProps & { kind: keyof typeof KINDS }) {
  const { kind, item, handleNavigation, redeemablePracticeComponent, testID, children } = props;
  const { label, colors, amount, buttonTestID, styles: own } = KINDS[kind];
  const theme = useTheme();
  const { primary: dark, alternate: light } = theme.feed[colors];
  const isComplimentary = item.value.quantity === 0;
  const { backgroundColor, backgroundContainer, titleColor } = isComplimentary ? light : dark;
  const open = () => handleNavigation(item.id);

  return (
    <View style={[styles.container, own.container, { backgroundColor: theme.screen.contentBackgroundColor }]}>
      <View style={[styles.card, { backgroundColor }]} testID={testID}>
        <View style={styles.header}>
          <P style={[styles.label, own.label, { color: light.titleColor }]}>{label}</P>
          <P style={[styles.label, own.label, { color: titleColor }]}>
            {item.expiration?.format ? `Valid thru ${item.expiration.format}` : ''}
          </P>
        </View>
        <Pressable accessibilityRole="button" onPress={open}>
          {item.imageURL ? (
            <VeskImage
              src={item.imageURL}
              alt={item.imageAltText || 'this image is not loading'}
              styleConfig={{ height: 250 }}
              includeDisclaimerText={kind === 'reward' || Boolean(item.imageDisclaimerText)}
              disclaimer={kind === 'offer' ? item.imageDisclaimerText : undefined}
            />
          ) : (
            <View style={[styles.value, own.value, { backgroundColor: backgroundContainer }]}>
              <P style={[styles.valueLabel, own.valueLabel, { color: dark.textColor }]}>VALUE</P>
              <H3 font="petersburg" style={[styles.amount, { color: dark.titleColor }]}>
                {amount(item.value)}
              </H3>
            </View>
          )}
          <H2 font="petersburg" style={[styles.name, { color: isComplimentary ? light.textColor : dark.titleColor }]}>
            {item.displayName}
          </H2>
        </Pressable>
        {redeemablePracticeComponent}
        <ContainedButton
          type="outline"
          variant="alternate"
          title="View Offer"
          onPress={open}
          style={[own.button, { backgroundColor, borderColor: titleColor }]}
          titleStyle={[own.buttonTitle, { color: titleColor }]}
          testID={buttonTestID}
        />
        <View style={own.safety}>{item.isisConnection?.isis.length ? children : null}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 16 },
  card: { padding: 16, marginBottom: 26, borderRadius: 5 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { textTransform: 'uppercase' },
  value: { borderRadius: 5 },
  valueLabel: { lineHeight: 20, textAlign: 'center' },
  amount: { fontSize: 46, letterSpacing: -1.2, textAlign: 'center' },
  name: { paddingVertical: 30, fontSize: 24, lineHeight: 31, letterSpacing: -0.8, textAlign: 'center' },
});
