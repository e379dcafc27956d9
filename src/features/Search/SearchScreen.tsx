import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SmallButtonContained } from '@/components/buttons/SmallButtonContained';
import { TierHeader } from '@/components/headers/TierHeader';
import type { ListHandle } from '@/components/lists/List';
import { useTheme } from '@/design/theme/ThemeProvider';
import { veskColors } from '@/design/theme/veskColors';
import type { Region } from '@/platform/map/types';
import { useConsumerTier } from '@/services/consumerTier/ConsumerTierProvider';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { navigate } from '@/services/navigation/navigation';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { useLazySearchProviders, type ProviderSearchResult } from './providerSearch';
import { isSamePoint } from './region';
import { ProviderMap, useMapHeight } from './results/ProviderMap';
import { SearchResults } from './results/SearchResults';
import { useSearchEvents } from './searchEvents';
import { useSearchFilterContext } from './SearchFilterProvider';
import { useCriteriaFromRoute } from './useCriteriaFromRoute';
import { useSearchRequest } from './useSearchRequest';

export function SearchScreen() {
  useCriteriaFromRoute();
  const { centre, distance, variables, redoSearch } = useSearchRequest();
  const search = useLazySearchProviders();
  const { products } = useSearchFilterContext();
  const events = useSearchEvents();
  const mapHeight = useMapHeight();
  const list = useRef<ListHandle<ProviderSearchResult>>(null);
  const [selectedId, setSelectedId] = useState<string>();
  const [panned, setPanned] = useState<Region>();
  const [offersRedo, setOffersRedo] = useState(false);

  const request = JSON.stringify(variables);
  const [lastRequest, setLastRequest] = useState(request);
  if (request !== lastRequest) {
    setLastRequest(request);
    setSelectedId(undefined);
    setOffersRedo(false);
  }

  const sendRequest = useEffectEvent(() => {
    if (variables) search.getProviders({ variables });
  });
  useEffect(() => sendRequest(), [request]);

  const select = (id: string, viewPosition = 0) => {
    const index = search.providers.findIndex(({ providerOrganizationId }) => providerOrganizationId === id);
    if (index < 0) return;
    setSelectedId(id);
    list.current?.scrollToIndex({ index, viewPosition });
  };

  const openProvider = (provider: ProviderSearchResult) => {
    const { profileSlug, providerOrganizationId, displayDistance } = provider;
    events.providerViewed(provider, search.page);
    select(providerOrganizationId, 0.3);
    if (!profileSlug) return;
    navigate('ProviderDetailScreen', {
      providerSlug: profileSlug,
      providerId: providerOrganizationId,
      displayDistance,
      selectedProducts: products.map(({ value }) => value),
    });
  };

  const notePan = (region: Region) => {
    if (!isSamePoint(region, panned)) setOffersRedo(true);
    setPanned(region);
  };

  return (
    <View fsClass={replayClasses.unmask} style={styles.screen} testID={testIDs.screens.search}>
      <SearchHeader location={centre?.name} />
      <View style={[styles.mapArea, { height: mapHeight }]}>
        {centre && (
          <ProviderMap
            latitude={centre.latitude}
            longitude={centre.longitude}
            distance={distance}
            fitMarkersInView
            providerMarkers={search.providerMarkers}
            selectedProviderId={selectedId}
            onMarkerSelection={({ id }) => select(id)}
            onRegionChange={notePan}
          />
        )}
        {offersRedo && panned && <RedoSearchButton onPress={() => redoSearch(panned)} />}
      </View>
      <SearchResults
        search={search}
        isLocating={!centre}
        listRef={list}
        selectedId={selectedId}
        onProviderPress={openProvider}
      />
    </View>
  );
}

function SearchHeader({ location }: { location?: string }) {
  const { isKestrin } = useConsumerTier();
  const usesPlaceService = useFeatureFlags().consumer_google_places_mobile.enabled;

  return (
    <TierHeader
      title="Find a Provider"
      isKestrinMember={isKestrin}
      search={{
        location,
        searchBoxOnPress: () =>
          navigate(usesPlaceService ? 'GoogleSearchLocationListScreen' : 'SearchLocationListScreen'),
        searchBoxTestID: testIDs.search.searchHeaderSearchBox,
        filterOnPress: () => navigate('SearchFilterScreen'),
        filterButtonTestID: testIDs.search.searchHeaderFilterButton,
      }}
    />
  );
}

function RedoSearchButton({ onPress }: { onPress: () => void }) {
  const { backgroundColor } = useTheme().buttons.contained.primary;
  return (
    <SmallButtonContained title="Redo Search in Map" onPress={onPress} style={[styles.redo, { backgroundColor }]} />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  mapArea: { backgroundColor: veskColors.offWhite },
  redo: { position: 'absolute', top: 10, right: 10, width: 'auto', paddingHorizontal: 15 },
});
