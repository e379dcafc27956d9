import { useFocusEffect } from '@react-navigation/native';

import { GooglePlacesSDK } from '@/services/places/GooglePlacesSDK';

import { LocationPicker } from './LocationPicker';

/** A description reads "Pasadena, CA 91101, USA" or "San Juan, Puerto Rico", and may end after any of its parts. */
function toSuggestion({ placeId, description }: { placeId: string; description: string }) {
  const [city = '', region = ''] = description.split(',');
  const [, state, zipCode] = /^(.*?)\s*(\d+)?$/.exec(region.trim()) ?? [];
  return { placeId, city, state, zipCode };
}

const usePlacesByKeyword = () => ({
  getPlacesByKeyword: async ({ keyword }: { keyword: string }) => {
    const filter = { types: ['(regions)'], countries: ['US', 'PR'] };
    return (await GooglePlacesSDK.fetchPredictions(keyword, filter)).map(toSuggestion);
  },
  getPlaceById: (placeId: string) => GooglePlacesSDK.fetchPlaceByID(placeId),
});

function holdSession() {
  GooglePlacesSDK.startSession();
  return () => GooglePlacesSDK.endSession();
}

/** Suggests the places that the place service predicts. */
export function GoogleSearchLocationListScreen() {
  const { getPlacesByKeyword, getPlaceById } = usePlacesByKeyword();
  useFocusEffect(holdSession);

  const locate = async ({ placeId, ...names }: ReturnType<typeof toSuggestion>) => {
    const place = await getPlaceById(placeId);
    if (!place) throw new Error('The place has no position');
    return { ...names, latitude: Number(place.latitude), longitude: Number(place.longitude), population: 0 };
  };

  return <LocationPicker suggest={(keyword) => getPlacesByKeyword({ keyword })} locate={locate} />;
}
