import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { isSamePoint } from '@/features/Search/region';
import type { Coordinates } from '@/platform/location/types';
import { logError } from '@/services/logging/log';

import { CURRENT_LOCATION, nameOfPlace, useSearchLocation } from './searchLocation';
import { useCurrentLocation } from './useLocationPermissions';

export type SearchCentre = Coordinates & { name: string };

const DEFAULT_CENTRE: SearchCentre = { latitude: 34.0522, longitude: -118.2437, name: 'Los Angeles, CA' };

const centreAt = ({ latitude, longitude }: Coordinates, name = CURRENT_LOCATION) => ({ latitude, longitude, name });

function centreAfterFailure(error: unknown) {
  logError(error, { tags: { component: 'SearchScreen', action: 'getCurrentLocation' } });
  return { ...DEFAULT_CENTRE, name: '' };
}

/** The stored place, or else where the phone is. It moves only while the screen has the focus. */
export function useSearchCentre() {
  const isFocused = useIsFocused();
  const { place, setPlace, isRead } = useSearchLocation();
  const { getCurrentLocation } = useCurrentLocation();
  const [lastCentre, setCentre] = useState<SearchCentre>();

  const isPlaceNew = isFocused && place !== null && !isSamePoint(place, lastCentre);
  const centre = isPlaceNew ? centreAt(place, nameOfPlace(place)) : lastCentre;
  if (isPlaceNew) setCentre(centre);

  const locate = useEffectEvent(() =>
    getCurrentLocation().then(
      (position) => (position ? centreAt(position.coords) : DEFAULT_CENTRE),
      centreAfterFailure,
    ),
  );
  const followsPhone = isFocused && isRead && !place;
  useEffect(() => {
    if (!followsPhone) return;
    let isLatest = true;
    void locate().then((found) => isLatest && setCentre((before) => (isSamePoint(before, found) ? before : found)));
    return () => {
      isLatest = false;
    };
  }, [followsPhone]);

  /** The place keeps its name. */
  const moveCentre = ({ latitude, longitude }: Coordinates) =>
    setPlace({ city: '', state: '', zipCode: '', ...place, latitude, longitude });

  return { centre, moveCentre };
}
