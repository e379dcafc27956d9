import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular, HeadlineExtraSmallPrimaryMedium } from '@/design/typography/elements';

import { getHeaderColors } from './headerColors';

type PointsAndOffersSubheaderProps = {
  isKestrinMember?: boolean;
  points?: string;
  offers?: string;
  pointsTestID?: string;
  offersTestID?: string;
  style?: StyleProp<ViewStyle>;
};

export function PointsAndOffersSubheader({
  isKestrinMember = false,
  points = '0',
  offers = '0',
  pointsTestID,
  offersTestID,
  style,
}: PointsAndOffersSubheaderProps) {
  const { theme } = useElements();
  const { text, pointsLabel, pointsBorder } = getHeaderColors(theme, isKestrinMember);
  const border = { borderBottomWidth: pointsBorder ? 1 : 0, borderBottomColor: pointsBorder };

  return (
    <View style={[styles.row, border, style]}>
      <View style={styles.points}>
        <BodySmallRegular style={[styles.label, { color: pointsLabel }]}>Points</BodySmallRegular>
        <HeadlineExtraSmallPrimaryMedium style={{ color: text }} testID={pointsTestID}>
          {points}
        </HeadlineExtraSmallPrimaryMedium>
      </View>
      <View>
        <BodySmallRegular style={[styles.label, { color: pointsLabel }]}>Offers</BodySmallRegular>
        <HeadlineExtraSmallPrimaryMedium style={{ color: text }} testID={offersTestID}>
          {offers}
        </HeadlineExtraSmallPrimaryMedium>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', height: 80, padding: 16 },
  points: { width: 150, marginRight: 24 },
  label: { marginBottom: 4 },
});
