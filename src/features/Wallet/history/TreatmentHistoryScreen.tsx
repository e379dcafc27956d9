import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TreatmentHistoryEmptyPlaceholder } from '@/assets/icons/featureIcons';
import { BroadcastIcon } from '@/assets/icons/icons';
import { List } from '@/components/lists/List';
import { LoadMoreFooter } from '@/components/lists/LoadMoreFooter';
import { DataGate } from '@/components/states/DataGate';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumRegular, BodySmallRegular } from '@/design/typography/elements';
import { useSafetyCopy } from '@/features/Wallet/details/useSafetyCopy';
import { ItemLoader, ListLoader } from '@/features/Wallet/loaders';
import { testIDs } from '@/shared/testIDs';

import { TreatmentHistoryItem } from './TreatmentHistoryItem';
import { useTreatmentHistoryQuery } from './useTreatmentHistoryQuery';

const ids = testIDs.profile;

export function TreatmentHistoryScreen() {
  const history = useTreatmentHistoryQuery();
  const safetyCopy = useSafetyCopy();
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen} testID={testIDs.screens.treatmentHistoryScreen}>
      <DataGate
        result={history}
        whenFailed={<TreatmentHistoryError />}
        whenLoading={<TreatmentHistoryItemsLoader />}
        whenEmpty={<TreatmentHistoryEmpty />}
      >
        {(historyItems) => (
          <List
            data={historyItems}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <TreatmentHistoryItem item={item} safetyCopy={safetyCopy} />}
            contentContainerStyle={[styles.margins, { paddingBottom: bottom + 56 }]}
            ListFooterComponent={
              <LoadMoreFooter
                paging={history}
                rowLoader={<ItemLoader shape="TreatmentHistoryItem" hasChevron />}
                buttonTestID={ids.profileTreatmentHistoryItemListLoadMoreButton}
              />
            }
            testID={ids.profileTreatmentHistoryItemList}
          />
        )}
      </DataGate>
    </View>
  );
}

export function TreatmentHistoryItemsLoader() {
  return (
    <View style={[styles.fill, styles.margins]}>
      <ListLoader
        shape="TreatmentHistoryItem"
        chevrons={[true, true, true, true, true]}
        testID={ids.profileTreatmentHistoryItemsLoader}
        buttonTestID={ids.profileTreatmentHistoryButtonLoader}
      />
    </View>
  );
}

export function TreatmentHistoryEmpty() {
  const color = useElements().theme.Color.Text.Neutral.Support;

  return (
    <View style={styles.empty} testID={ids.profileTreatmentHistoryEmptyContainer}>
      <View style={styles.drawings}>
        <TreatmentHistoryEmptyPlaceholder />
        <TreatmentHistoryEmptyPlaceholder />
      </View>
      <View style={styles.emptyTexts} testID={ids.profileTreatmentHistoryEmptyContent}>
        <BodyMediumRegular style={styles.centred}>You have no treatment history</BodyMediumRegular>
        <BodySmallRegular style={[styles.centred, { color }]}>
          Most transactions will show up 48 hours after your treatment. If you don’t see your transaction after 48
          hours, contact your Vesk provider.
        </BodySmallRegular>
      </View>
    </View>
  );
}

export function TreatmentHistoryError() {
  return (
    <View style={styles.error} testID={ids.profileTreatmentHistoryErrorContainer}>
      <BroadcastIcon />
      <BodyMediumRegular style={styles.centred}>
        We encountered an error trying to load this page. Please try again later.
      </BodyMediumRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: designTokens.color.paletteNeutral100White },
  fill: { flex: 1 },
  margins: { paddingTop: 16, paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
  empty: { alignItems: 'center', paddingTop: 16, paddingHorizontal: 32 },
  drawings: { gap: 12, paddingVertical: 24 },
  emptyTexts: { gap: 8 },
  error: { height: '90%', alignItems: 'center', justifyContent: 'center', gap: 24, paddingHorizontal: 56 },
});
