import { Pressable, StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyExtraSmallRegular, BodyMediumRegular, CaptionMediumRegular } from '@/design/typography/legacy';
import { testIDs } from '@/shared/testIDs';

import { ChevronSlot, formatTransactionAmount } from './activityRows';

export type PointsTransaction = {
  date: string;
  name: string;
  status: string;
  points: number;
  onPress?: () => void;
};

const ids = testIDs.wallet;

const STATUS_COLORS = new Map<string, string>([
  ['pending', veskColors.orange],
  ['cancelled', veskColors.shadeOfRed],
  ['completed', veskColors.forestGreen],
]);

/** The older list of point movements, which only the catalogue shows. */
export function PointsTransactionsList({ pointsTransactions }: { pointsTransactions: PointsTransaction[] }) {
  return (
    <View testID={ids.pointsTransactionList}>
      {pointsTransactions.map((transaction, index) => (
        <Row key={index} {...transaction} />
      ))}
      {pointsTransactions.length === 0 && (
        <BodyMediumRegular style={styles.empty} testID={ids.pointsTransactionsPlaceholder}>
          You have no recent transactions
        </BodyMediumRegular>
      )}
    </View>
  );
}

function Row({ date, name, status, points, onPress }: PointsTransaction) {
  const statusColor = STATUS_COLORS.get(status.toLowerCase()) ?? veskColors.mediumGray;

  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={styles.row}
      testID={ids.pointsTransactionListItem}
    >
      <View style={styles.left}>
        <CaptionMediumRegular style={styles.date} testID={ids.pointsTransactionListDate}>
          {date}
        </CaptionMediumRegular>
        <BodyMediumRegular style={styles.name} testID={ids.pointsTransactionListName}>
          {name}
        </BodyMediumRegular>
      </View>
      <View style={styles.right}>
        <BodyExtraSmallRegular style={{ color: statusColor }} testID={ids.pointsTransactionListStatus}>
          {status}
        </BodyExtraSmallRegular>
        <BodyMediumRegular testID={ids.pointsTransactionListPoints}>
          {formatTransactionAmount(points)}
        </BodyMediumRegular>
      </View>
      <ChevronSlot isFilled={Boolean(onPress)} />
    </Pressable>
  );
}

const { color } = designTokens;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderColor: color.colorBorderNeutralLight,
  },
  left: { flex: 1, gap: 4 },
  right: { alignItems: 'flex-end', gap: 4, marginRight: 20 },
  date: { color: color.colorTextNeutralPlaceHolder },
  name: { color: color.colorTextNeutralBlackAlpha100 },
  empty: { marginTop: 24, marginHorizontal: 16 },
});
