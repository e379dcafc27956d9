import type { Coordinates } from '@/platform/location/types';
import { useAsyncStorage } from '@/services/storedValues/AsyncStorageProvider';
import { SEARCH_FILTER_LOCATION } from '@/services/storedValues/keys';

export type StoredSearchLocation = {
  /** Empty for a point that was chosen on the map. */
  city: string;
  state?: string | null;
  zipCode?: string | null;
  population?: number;
} & Coordinates;

export const CURRENT_LOCATION = 'Current location';

/** "Pasadena, CA"; nothing for a place without a name. */
export const nameOfPlace = (place: Pick<StoredSearchLocation, 'city' | 'state'> | null) =>
  place?.city ? [place.city, place.state].filter(Boolean).join(', ') : undefined;

/** The place to search around; null stands for wherever the phone is. */
export function useSearchLocation() {
  const [stored, setPlace, isRead] = useAsyncStorage<StoredSearchLocation | null>(SEARCH_FILTER_LOCATION, null);
  // Installed apps may hold a place without a position.
  const place = Number.isFinite(stored?.latitude) && Number.isFinite(stored?.longitude) ? stored : null;
  return { place, setPlace, isRead };
}
