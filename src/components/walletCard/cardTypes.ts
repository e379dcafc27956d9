import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';

export const CardType = { Offers: 'Offers', GiftCards: 'Gift Cards', Points: 'Points' } as const;

export const KESTRIN_POINTS = 'Kestrin Points';

export type CardKind = (typeof CardType)[keyof typeof CardType] | typeof KESTRIN_POINTS;

/** An address, or a picture as `Image` takes it. */
export type CardPicture = string | ImageSourcePropType;

export type CardProps = {
  value: string;
  expirationDate?: string;
  /** Takes the place of `expirationDate`, also when it is empty. */
  expirationLongDate?: string;
  displayName?: string;
  /** What a screen reader says, where the face shows its kind by a picture only. */
  label?: string;
  topLogoUrl?: CardPicture;
  /** With a practice, the top logo is its round avatar. */
  provider?: object;
  bottomLogo?: CardPicture;
  cardBackgroundImageUrl?: string;
  /** Drawn in place of the picture at the address. */
  cardBackgroundImage?: ImageSourcePropType;
  backgroundColor?: string;
  type?: CardKind;
  /** The card in front: it has a shadow and, where animated, its full opacity. */
  isActive?: boolean;
  /** Stands alone, and is wider than a card with neighbours. */
  isSingle?: boolean;
  /** Only the top strip, as sections stack it. */
  halfHeight?: boolean;
  /** No card lies on this strip's lower edge. */
  isLast?: boolean;
  isVantroOffer?: boolean;
  isPaymentPlans?: boolean;
  isPaymentPlansExpired?: boolean;
  showBorderOnCard?: boolean;
  /** Takes its own width instead of its container's, and fades as `isActive` changes. */
  isAnimated?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyles?: StyleProp<ViewStyle>;
  testID?: string;
  onCardPress?: () => void;
  onManageGiftCardPress?: () => void;
  onSendAsGiftPress?: () => void;
};

/** What the mappers make of the API's points, offers and gift cards. */
export type CardRecord = CardProps & { id?: string; index?: number };
