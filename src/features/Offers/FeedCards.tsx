import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskImage } from '@/components/images/VeskImage';
import { useTheme } from '@/design/theme/ThemeProvider';
import { H2, H3, P } from '@/design/typography/headings';
import { promotionValue, type OfferValue } from '@/shared/format/offerValue';

export type FeedOffer = {
  id: string;
  displayName?: string | null;
  imageURL?: string | null;
  imageAltText?: string | null;
  imageDisclaimerText?: string | null;
  expiration?: { format?: string | null } | null;
  isisConnection?: { isis: readonly unknown[] } | null;
  value: OfferValue;
};

type CardProps = {
  item: FeedOffer;
  handleNavigation: (id: string) => void;
  /** The safety block; shown where the item has a safety record. */
  children?: ReactNode;
};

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
      expiry: {},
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
      expiry: { paddingBottom: 16 },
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

function useLook(kind: keyof typeof KINDS, { value }: FeedOffer) {
  const { colors, styles: own } = KINDS[kind];
  const { feed, screen } = useTheme();
  const { primary: dark, alternate: light } = feed[colors];
  const isComplimentary = value.quantity === 0;
  return {
    own,
    dark,
    light,
    palette: isComplimentary ? light : dark,
    nameColor: isComplimentary ? light.textColor : dark.titleColor,
    ground: screen.contentBackgroundColor,
  };
}

function FeedCard(props: OfferCardProps & { kind: keyof typeof KINDS }) {
  const { kind, item, handleNavigation, redeemablePracticeComponent, testID, children } = props;
  const { label, amount, buttonTestID } = KINDS[kind];
  const look = useLook(kind, item);
  const open = () => handleNavigation(item.id);

  return (
    <FeedContainer {...look}>
      <OfferCardLayout {...look} testID={testID}>
        <OfferHeader {...look} label={label} expiry={item.expiration?.format} />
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
            <OfferContainer {...look}>
              <ValueText {...look}>VALUE</ValueText>
              <AmountText {...look}>{amount(item.value)}</AmountText>
            </OfferContainer>
          )}
          <OfferTypeText {...look}>{item.displayName}</OfferTypeText>
        </Pressable>
        {redeemablePracticeComponent}
        <OfferButton {...look} onPress={open} testID={buttonTestID} />
        <IsiContentLayout {...look}>{item.isisConnection?.isis.length ? children : null}</IsiContentLayout>
      </OfferCardLayout>
    </FeedContainer>
  );
}

type Part = ReturnType<typeof useLook> & { children?: ReactNode; testID?: string };

const FeedContainer = ({ own, ground, children }: Part) => (
  <View style={[styles.container, own.container, { backgroundColor: ground }]}>{children}</View>
);

const OfferCardLayout = ({ palette, testID, children }: Part) => (
  <View style={[styles.card, { backgroundColor: palette.backgroundColor }]} testID={testID}>
    {children}
  </View>
);

const OfferHeader = ({ label, expiry, ...look }: Part & { label: string; expiry?: string | null }) => (
  <View style={styles.header}>
    <OfferLeftText {...look}>{label}</OfferLeftText>
    <OfferRightText {...look}>{expiry ? `Valid thru ${expiry}` : ''}</OfferRightText>
  </View>
);

const OfferLeftText = ({ own, light, children }: Part) => (
  <P style={[styles.label, own.label, { color: light.titleColor }]}>{children}</P>
);

const OfferRightText = ({ own, palette, children }: Part) => (
  <P style={[styles.label, own.label, own.expiry, { color: palette.titleColor }]}>{children}</P>
);

const OfferContainer = ({ own, palette, children }: Part) => (
  <View style={[styles.value, own.value, { backgroundColor: palette.backgroundContainer }]}>{children}</View>
);

const ValueText = ({ own, dark, children }: Part) => (
  <P style={[styles.valueLabel, own.valueLabel, { color: dark.textColor }]}>{children}</P>
);

const AmountText = ({ dark, children }: Part) => (
  <H3 font="petersburg" style={[styles.amount, { color: dark.titleColor }]}>
    {children}
  </H3>
);

const OfferTypeText = ({ nameColor, children }: Part) => (
  <H2 font="petersburg" style={[styles.name, { color: nameColor }]}>
    {children}
  </H2>
);

const OfferButton = ({ own, palette, onPress, testID }: Part & { onPress: () => void }) => (
  <ContainedButton
    type="outline"
    variant="alternate"
    title="View Offer"
    onPress={onPress}
    style={[own.button, { backgroundColor: palette.backgroundColor, borderColor: palette.titleColor }]}
    titleStyle={[own.buttonTitle, { color: palette.titleColor }]}
    testID={testID}
  />
);

const IsiContentLayout = ({ own, children }: Part) => <View style={own.safety}>{children}</View>;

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
