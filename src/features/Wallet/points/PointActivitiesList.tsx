import { StyleSheet, View } from 'react-native';

import { List } from '@/components/lists/List';
import { LoadMoreFooter } from '@/components/lists/LoadMoreFooter';
import { DataGate } from '@/components/states/DataGate';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyMediumRegular } from '@/design/typography/elements';
import { useSafetyCopy } from '@/features/Wallet/details/useSafetyCopy';
import { ItemLoader, ListLoader } from '@/features/Wallet/loaders';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { INITIAL_ITEMS_NUMBER, type PagedResult } from '@/services/graphql/usePagedQuery';
import { testIDs } from '@/shared/testIDs';

import { PointActivitiesListItem } from './activityRows';
import { usePointActivitiesQuery } from './usePointActivitiesQuery';

const ids = testIDs.wallet;

export function PointActivitiesList() {
  const activities = usePointActivitiesQuery();
  const safetyCopy = useSafetyCopy();
  const { consumer_transactionSamplesAndTreatmentAreas_mobile: samples } = useFeatureFlags();

  return (
    <View style={styles.tab} testID={ids.pointActivitiesList}>
      <DataGate
        result={activities}
        whenFailed={<PointActivitiesListError />}
        whenLoading={<PointActivitiesListItemsLoader />}
        whenEmpty={<PointActivitiesListEmpty />}
      >
        {(items) => (
          <List
            data={items}
            keyExtractor={({ transaction, promotion }, index) =>
              `point-activities-item-${index}-${transaction?.id ?? promotion?.id}`
            }
            renderItem={({ item }) => (
              <PointActivitiesListItem
                item={item}
                hideProductSampleLineItems={samples.enabled}
                safetyCopy={safetyCopy}
              />
            )}
            ListFooterComponent={
              activities.totalCount > INITIAL_ITEMS_NUMBER ? <PointActivitiesListFooter paging={activities} /> : null
            }
            showsVerticalScrollIndicator={false}
            testID={ids.pointActivitiesListItems}
          />
        )}
      </DataGate>
    </View>
  );
}

function PointActivitiesListFooter({ paging }: { paging: PagedResult<unknown> }) {
  return (
    <LoadMoreFooter
      paging={paging}
      rowLoader={<ItemLoader shape="PointActivitiesItem" testID={ids.pointActivitiesListItemPlaceholder} />}
      buttonTestID={ids.pointActivitiesListLoadMoreButton}
      buttonLoaderTestID={ids.pointActivitiesListLoadMoreButtonPlaceholder}
      style={styles.footer}
    />
  );
}

export function PointActivitiesListItemsLoader() {
  return (
    <ListLoader
      shape="PointActivitiesItem"
      chevrons={[true, true, false, true, false]}
      testID={ids.pointActivitiesListItemsLoader}
      buttonTestID={ids.pointActivitiesListButtonLoader}
    />
  );
}

export function PointActivitiesListEmpty({ message = 'You have no recent activity' }: { message?: string }) {
  return (
    <BodyMediumRegular style={styles.message} testID={ids.pointActivitiesListEmpty}>
      {message}
    </BodyMediumRegular>
  );
}

export function PointActivitiesListError({
  message = 'There was an error loading your recent activity',
}: {
  message?: string;
}) {
  return (
    <BodyMediumRegular style={[styles.message, styles.error]} testID={ids.pointActivitiesListError}>
      {message}
    </BodyMediumRegular>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, paddingHorizontal: 16 },
  footer: { paddingBottom: 146 },
  message: { marginTop: 24, lineHeight: 24 },
  error: { color: designTokens.color.colorTextStatusError },
});
