import { StyleSheet, View } from 'react-native';

import { List } from '@/components/lists/List';
import { LoadMoreFooter } from '@/components/lists/LoadMoreFooter';
import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { DataGate } from '@/components/states/DataGate';
import { veskColors } from '@/design/theme/veskColors';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumRegular } from '@/design/typography/elements';
import { INITIAL_ITEMS_NUMBER } from '@/services/graphql/usePagedQuery';
import { testIDs } from '@/shared/testIDs';

import { OffersHistoryItem } from './OffersHistoryItem';
import { useOffersQuery } from './useOffersQuery';

const ids = testIDs.offers;

export function OffersHistoryTab() {
  const paging = useOffersQuery({ filters: { availability: ['EXPIRED', 'REDEEMED', 'CANCELLED'] }, sortOrder: 'DESC' });

  return (
    <View style={styles.tab} testID={ids.offersHistoryTab}>
      <DataGate
        result={paging}
        whenLoading={<OffersHistoryItemsLoader />}
        whenFailed={
          <BodyMediumRegular style={[styles.message, styles.error]} testID={ids.offersHistoryErrorLoadingPlaceholder}>
            There was an error loading your offer history
          </BodyMediumRegular>
        }
        whenEmpty={
          <BodyMediumRegular style={styles.message} testID={ids.offersHistoryNoHistoryPlaceholder}>
            You have no previous offers
          </BodyMediumRegular>
        }
      >
        {(offers) => (
          <List
            data={offers}
            keyExtractor={({ id }) => id}
            showsVerticalScrollIndicator={false}
            testID={ids.offersHistoryItemList}
            renderItem={({ item, index }) => (
              <OffersHistoryItem
                date={(item.cancelledAt ?? item.redeemedAt ?? item.expiration)?.format}
                description={[item.displayName, item.redeemablePractice?.name].filter(Boolean).join(' at ')}
                status={item.offerStatus ?? ''}
                isLastItem={index === offers.length - 1 && !paging.hasMore}
              />
            )}
            ListFooterComponent={<OffersHistoryTabListFooter paging={paging} />}
          />
        )}
      </DataGate>
    </View>
  );
}

function OffersHistoryTabListFooter({ paging }: { paging: ReturnType<typeof useOffersQuery> }) {
  return (
    <LoadMoreFooter
      paging={paging}
      rowLoader={<ItemLoader testID={ids.offersHistoryListItemPlaceholder} />}
      buttonLabel="Load More button"
      buttonTestID={ids.offersHistoryItemListLoadMoreButton}
      buttonLoaderTestID={ids.offersHistoryListLoadMoreButtonPlaceholder}
      style={paging.totalCount > INITIAL_ITEMS_NUMBER && styles.footer}
    />
  );
}

function ItemLoader({ testID }: { testID?: string }) {
  return (
    <View style={styles.itemLoader} testID={testID}>
      <PlaceHolderLoader shape="OffersHistoryItem" />
    </View>
  );
}

function OffersHistoryItemsLoader() {
  return (
    <View testID={ids.offersHistoryItemLoader}>
      {Array.from({ length: INITIAL_ITEMS_NUMBER }, (_, row) => (
        <ItemLoader key={row} />
      ))}
      <View style={styles.message} testID={ids.offersHistoryButtonLoader}>
        <PlaceHolderLoader shape="Button" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, paddingHorizontal: 16, overflow: 'hidden' },
  message: { marginTop: 24 },
  error: { color: designTokens.color.colorTextStatusError },
  footer: { marginBottom: 56 },
  itemLoader: { paddingBottom: 4, borderBottomWidth: 1, borderBottomColor: veskColors.offWhite },
});
