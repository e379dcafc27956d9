import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { CurrentLocation, FilterIcon, LocationIcon } from '@/assets/icons/icons';
import { List } from '@/components/lists/List';
import { useReportFailure } from '@/components/toast/useReportFailure';
import { useTheme } from '@/design/theme/ThemeProvider';
import { veskColors } from '@/design/theme/veskColors';
import { Typography } from '@/design/typography/presets';
import { address } from '@/platform/address';
import { navigateDeprecated } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { useSearchEvents } from '../searchEvents';
import { useSearchFilterContext } from '../SearchFilterProvider';
import { SearchBarContainer } from './SearchBarContainer';
import { CURRENT_LOCATION, nameOfPlace, useSearchLocation, type StoredSearchLocation } from './searchLocation';
import { useLocationPermissions } from './useLocationPermissions';

type Named = Pick<StoredSearchLocation, 'city' | 'state'>;

interface LocationPickerProps<Suggestion> {
  suggest: (keyword: string) => Promise<Suggestion[]>;
  /** Fails where the place has no position. */
  locate: (suggestion: Suggestion) => Promise<StoredSearchLocation>;
}

/** The page on which the member chooses where to search, whoever suggests the places. */
export function LocationPicker<Suggestion extends Named>({ suggest, locate }: LocationPickerProps<Suggestion>) {
  const { previousScreen } = useRouteParams('SearchLocationListScreen');
  const colors = useTheme().providerSearch;
  const { distance } = useSearchFilterContext();
  const { place, setPlace } = useSearchLocation();
  const { hasPermission, requestLocationPermissionCheck } = useLocationPermissions();
  const events = useSearchEvents();
  const reportFailure = useReportFailure();
  const [suggestions, setSuggestions] = useState<Suggestion[]>([]);
  const [chosenName, setChosenName] = useState<string>();
  // Only the answer to the member's last keystroke or press counts, and none once the page is left.
  const lastAction = useRef(0);

  const isFocused = useIsFocused();
  const checkPermission = useEffectEvent(requestLocationPermissionCheck);
  useEffect(() => {
    if (isFocused) void checkPermission();
    return () => {
      lastAction.current += 1;
    };
  }, [isFocused]);

  const beginAction = () => {
    lastAction.current += 1;
    const action = lastAction.current;
    return () => action === lastAction.current;
  };

  const search = (keyword: string) => {
    const isLatest = beginAction();
    if (!keyword) return setSuggestions([]);
    suggest(keyword).then(
      (found) => isLatest() && setSuggestions(found),
      () => {
        // The list stays as it was; the next keystroke asks again.
      },
    );
  };

  const choose = (chosen: StoredSearchLocation | null) => {
    const name = nameOfPlace(chosen) ?? CURRENT_LOCATION;
    setChosenName(name);
    search('');
    setPlace(chosen);
    events.placeChosen(chosen, distance);
    if (previousScreen === 'SearchFilterScreen') navigateDeprecated('SearchFilterScreen');
    else navigateDeprecated('SearchScreen', { selectedLocation: chosen, selectedLocationName: name });
  };

  const chooseSuggestion = (suggestion: Suggestion) => {
    const isLatest = beginAction();
    locate(suggestion).then(
      (located) => isLatest() && choose(located),
      (error) => isLatest() && reportFailure(error, { component: 'LocationPicker', action: 'locate' }),
    );
  };

  const firstRow = hasPermission ? (
    <GeolocationListItem
      index={0}
      icon={<CurrentLocation width={26} height={24} color={colors.geoIconColor} />}
      city="Current Location"
      onPress={() => choose(null)}
    />
  ) : (
    <GeolocationListItem index={0} city="Allow access this device's location" onPress={address.openSettings} />
  );

  return (
    <View style={[styles.page, { backgroundColor: colors.headerColor }]} testID={testIDs.screens.searchList}>
      <SearchBarContainer
        value={chosenName ?? nameOfPlace(place) ?? ''}
        autoFocus
        icon={<FilterIcon />}
        onIconPress={() => navigateDeprecated('SearchFilterScreen')}
        onLocationNameChange={search}
      />
      <List
        data={suggestions}
        keyExtractor={({ city, state }, index) => `${index + 1}-${city}-${state}`}
        ListHeaderComponent={firstRow}
        renderItem={({ item, index }) => (
          <GeolocationListItem
            index={index + 1}
            icon={<LocationIcon solid width={26} height={14} fill={colors.geoIconColor} style={styles.pin} />}
            city={item.city}
            state={item.state}
            onPress={() => chooseSuggestion(item)}
          />
        )}
      />
    </View>
  );
}

type GeolocationListItemProps = Named & { index: number; icon?: ReactNode; onPress: () => void };

function GeolocationListItem({ index, icon, city, state, onPress }: GeolocationListItemProps) {
  const { currentLocation } = useTheme().providerSearch;

  return (
    <Pressable
      accessibilityRole="button"
      fsClass={replayClasses.unmask}
      onPress={() => onPress()}
      style={styles.row}
      testID={`geolocation-list-item-${index}`}
    >
      {icon}
      <View style={styles.names}>
        <Typography preset="body-M-regular">{city}</Typography>
        {state ? (
          <Typography preset="body-M-regular" style={{ color: currentLocation }}>
            {state}
          </Typography>
        ) : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: veskColors.gray200,
  },
  names: { flex: 1 },
  // The pin is drawn at the left of its canvas.
  pin: { marginLeft: 8, marginRight: -8 },
});
