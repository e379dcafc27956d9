import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ChevronRight } from '@/assets/icons/featureIcons';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumRegular } from '@/design/typography/elements';
import { testIDs } from '@/shared/testIDs';

type CardSectionTitleProps = {
  title?: string;
  /** Stands at the right end of the row. */
  accessory?: ReactNode;
  onPress?: () => void;
};

export function CardSectionTitle({ title, accessory, onPress }: CardSectionTitleProps) {
  const Area = onPress ? Pressable : View;

  return (
    <View style={styles.row}>
      <Area
        accessibilityRole={onPress && 'button'}
        {...(onPress && { onPress })}
        style={styles.area}
        testID={testIDs.wallet.walletCardSectionTitle}
      >
        <BodyMediumRegular style={styles.title} testID={testIDs.wallet.walletCardSectionTitleText}>
          {title}
        </BodyMediumRegular>
        <ChevronRight />
      </Area>
      {accessory}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  area: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { textTransform: 'capitalize', lineHeight: 24, color: designTokens.color.colorTextPrimaryOverLightAlpha100 },
});
