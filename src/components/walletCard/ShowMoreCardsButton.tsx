import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { designTokens } from '@/design/tokens/designTokens';
import { BodySmallRegular } from '@/design/typography/legacy';
import { testIDs } from '@/shared/testIDs';

import { topCorners } from './geometry';

export type GradientColors = readonly [string, string, string, string, string];

type ShowMoreCardsButtonProps = {
  moreCount?: number;
  backgroundColor?: string;
  borderColor?: string;
  /** Fades the outlines out behind the label. */
  gradientBackgroundColors?: GradientColors;
  buttonTextColor?: string;
  onPress?: () => void;
};

const LIGHT_GRADIENT = [
  veskColors.lightShadeGrayishWhiteColorTransparent,
  veskColors.lightShadeGrayishWhiteColor50,
  veskColors.lightShadeGrayishWhiteColor,
  veskColors.lightShadeGrayishWhiteColor50,
  veskColors.lightShadeGrayishWhiteColor,
] as const;

/** Looks like the top edges of three more cards under a stack. */
export function ShowMoreCardsButton({
  moreCount = 0,
  backgroundColor = veskColors.ghostWhite,
  borderColor = veskColors.grayishPinkColor,
  gradientBackgroundColors = LIGHT_GRADIENT,
  buttonTextColor = designTokens.color.colorTextNeutralPlaceHolder,
  onPress,
}: ShowMoreCardsButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.edge, styles.tab, { backgroundColor, borderColor }]}
      testID={testIDs.wallet.walletCardSectionShowMoreButton}
    >
      <View style={[styles.edge, styles.inner, { top: 12, borderColor }]} />
      <View style={[styles.edge, styles.inner, { top: 24, borderColor }]} />
      <LinearGradient colors={gradientBackgroundColors} locations={[0, 0.3, 0.6, 0.9, 1]} style={styles.gradient} />
      <View>
        <BodySmallRegular style={{ color: buttonTextColor }} testID={testIDs.wallet.walletCardShowMoreButtonText}>
          {`View ${moreCount} more`}
        </BodySmallRegular>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  edge: { ...topCorners, borderWidth: 1, borderBottomWidth: 0 },
  tab: { height: 40, alignItems: 'center', justifyContent: 'center' },
  inner: { position: 'absolute', left: -1, right: -1, bottom: 0 },
  gradient: { position: 'absolute', top: 0, width: 150, height: 32 },
});
