import { useApolloClient } from '@apollo/client/react';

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
  const client = useApolloClient();

  const getGeolocationsByKeyword = async ({ keyword, limit = 5 }: { keyword: string; limit?: number }) => {
    const variables = { keyword, limit };
    const { data } = await client.query({ query: ZIP_CODE_SEARCH_QUERY, variables, fetchPolicy: 'network-only' });
    return data?.zipCodeSearch?.nodes ?? [];
  };
  return { getGeolocationsByKeyword };
}

/** Suggests the places that the programme's API knows. */
export function SearchLocationListScreen() {
  const { getGeolocationsByKeyword } = useGeolocationsByKeyword();

  return (
    <LocationPicker suggest={(keyword) => getGeolocationsByKeyword({ keyword })} locate={async (place) => place} />
  );
}
