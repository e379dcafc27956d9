import { useLazyQuery } from '@apollo/client/react';

import { graphql } from '@/services/graphql/programme';

import { LocationPicker } from './LocationPicker';

const ZIP_CODE_SEARCH_QUERY = graphql(`
  query ZipCodeSearch($keyword: String!, $limit: Int!) {
    zipCodeSearch(keyword: $keyword, limit: $limit) {
      nodes {
        city
        state
        zipCode
        latitude
        longitude
        __typename
      }
    }
  }
`);

function useGeolocationsByKeyword() {
  const [search, { data, loading }] = useLazyQuery(ZIP_CODE_SEARCH_QUERY, { fetchPolicy: 'network-only' });
  const nodesOf = (answer: typeof data) => answer?.zipCodeSearch?.nodes ?? [];

  const getGeolocationsByKeyword = async ({ keyword, limit = 5 }: { keyword: string; limit?: number }) =>
    nodesOf((await search({ variables: { keyword, limit } })).data);
  return { getGeolocationsByKeyword, geolocations: nodesOf(data), isLoadingGeolocations: loading };
}

/** Suggests the places that the programme's API knows. */
export function SearchLocationListScreen() {
  const { getGeolocationsByKeyword } = useGeolocationsByKeyword();

  return (
    <LocationPicker suggest={(keyword) => getGeolocationsByKeyword({ keyword })} locate={async (place) => place} />
  );
}
