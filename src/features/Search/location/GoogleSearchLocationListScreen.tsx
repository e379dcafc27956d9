import { useFocusEffect } from '@react-navigation/native';

import { GooglePlacesSDK } from '@/services/places/GooglePlacesSDK';

import { LocationPicker } from './LocationPicker';

/** A description reads "Pasadena, CA 91101, USA", but may end after any of its parts. */
function toSuggestion({ placeId, description }: { placeId: string; description: string }) {
  const [city = '', region] = description.split(',');
  const [state, zipCode] = region?.trim().split(' ') ?? [];
  return { placeId, city, state, zipCode };
}

async function getPlacesByKeyword(keyword: string) {
  const predictions = await GooglePlacesSDK.fetchPredictions(keyword, {
    types: ['(regions)'],
    countries: ['US', 'PR'],
  });
  return predictions.map(toSuggestion);
}

async function locate({ placeId, ...names }: ReturnType<typeof toSuggestion>) {
  const place = await GooglePlacesSDK.fetchPlaceByID(placeId);
  if (!place) throw new Error('The place has no position');
  return { ...names, latitude: Number(place.latitude), longitude: Number(place.longitude), population: 0 };
}

function holdSession() {
  GooglePlacesSDK.startSession();
  return () => GooglePlacesSDK.endSession();
}

/** Suggests the places that the place service predicts. */
export function GoogleSearchLocationListScreen() {
  useFocusEffect(holdSession);
  return <LocationPicker suggest={getPlacesByKeyword} locate={locate} />;
}
