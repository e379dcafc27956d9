import { StyleSheet, View } from 'react-native';

import { designTokens } from '@/design/tokens/designTokens';
import { BodyExtraSmallRegular, BodyMediumRegular, CaptionMediumRegular } from '@/design/typography/legacy';
import { testIDs } from '@/shared/testIDs';

const { color } = designTokens;
const ids = testIDs.offers;

const GREY = {
  borderColor: '#DEDAD7',
  backgroundColor: color.colorContainerNeutralLight,
  fontColor: color.colorTextNeutralBlackAlpha100,
};
const BADGE_COLORS = new Map([
  ['redeemed', { borderColor: '#006714', backgroundColor: '#E5F3E8', fontColor: '#006714' }],
  ['cancelled', { borderColor: '#DC3426', backgroundColor: '#F9EBE9', fontColor: '#DC3426' }],
]);

export const getBadgeStatusColors = (status: string) => BADGE_COLORS.get(status.toLowerCase()) ?? GREY;

export function OffersHistoryItemBadge({ status = 'expired' }: { status?: string }) {
  const { fontColor, ...box } = getBadgeStatusColors(status);
  return (
    <View style={[styles.badge, box]} testID={ids.offersHistoryItemBadge}>
      <BodyExtraSmallRegular style={[styles.status, { color: fontColor }]}>
        {status.toLowerCase()}
      </BodyExtraSmallRegular>
    </View>
  );
}

type OffersHistoryItemProps = {
  date?: string | null;
  description: string;
  status?: string;
  isLastItem?: boolean;
};

export function OffersHistoryItem({ date, description, status, isLastItem = false }: OffersHistoryItemProps) {
  return (
    <View style={[styles.row, isLastItem && styles.last]} testID={ids.offersHistoryListItem}>
      <View style={styles.texts}>
        <CaptionMediumRegular style={styles.date} testID={ids.offersHistoryListItemDate}>
          {date}
        </CaptionMediumRegular>
        <BodyMediumRegular style={styles.description} testID={ids.offersHistoryListItemDescription}>
          {description}
        </BodyMediumRegular>
      </View>
      <OffersHistoryItemBadge status={status} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: color.colorBorderNeutralLight },
  last: { marginBottom: 24 },
  texts: { flex: 1, paddingVertical: 24 },
  date: { color: color.colorTextNeutralPlaceHolder, letterSpacing: 1, paddingBottom: 4 },
  description: { color: color.colorTextNeutralBlackAlpha100 },
  badge: { marginLeft: 16, paddingVertical: 3, paddingHorizontal: 8, borderWidth: 1, borderRadius: 8 },
  status: { textTransform: 'capitalize' },
});
