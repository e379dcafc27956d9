import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LinkChevronIcon } from '@/assets/icons/icons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { testIDs } from '@/shared/testIDs';

export type HelpfulLink = {
  title: string;
  onPress: () => void;
};

export function HelpfulLinks({ links, style }: { links: HelpfulLink[]; style?: StyleProp<ViewStyle> }) {
  const borderColor = useElements().theme.Color.Border.Neutral['Default 08'];

  return (
    <View style={[styles.block, style]} testID={testIDs.wallet.helpfulLinks}>
      <HeadlineExtraSmallMedium accessibilityRole="header" style={styles.heading}>
        Helpful Links
      </HeadlineExtraSmallMedium>
      {links.map(({ title, onPress }, index) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          onPress={onPress}
          style={[styles.row, index === 0 && styles.firstRow, { borderColor }]}
          testID={testIDs.wallet.helpfulLinkContainer}
        >
          <BodyMediumRegular style={styles.title} testID={testIDs.wallet.helpfulLinkTitle}>
            {title}
          </BodyMediumRegular>
          <LinkChevronIcon />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', paddingHorizontal: 16 },
  heading: { lineHeight: 24, marginVertical: 24 },
  row: { height: 72, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  firstRow: { borderTopWidth: 1 },
  title: { flex: 1, lineHeight: 24 },
});
