import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { BaseText } from '@/design/typography/BaseText';
import type { MapViewProps } from '@/platform/map/types';
import { useAuth } from '@/services/auth/AuthContext';
import { globalApolloClient } from '@/services/graphql/createApolloClient';
import { SEARCH_FILTER_LOCATION } from '@/services/storedValues/keys';
import { getStoredValue, saveStoredValue } from '@/services/storedValues/storedValues';
import { backEnd } from '@/testing/localBackEnd';
import { currentRoute, renderInApp } from '@/testing/renderInApp';
import { sentEvents } from '@/testing/sentEvents';

import { SearchFilterScreen } from './filters/SearchFilterScreen';
import { LocationPicker } from './location/LocationPicker';
import { useSearchLocation } from './location/searchLocation';
import { useSearchFilterContext } from './SearchFilterProvider';
import { SearchScreen } from './SearchScreen';

const mockMapView = jest.fn((_: MapViewProps) => null);
jest.mock('@/platform/map', () => ({ MapView: (props: MapViewProps) => mockMapView(props) }));

const PASADENA = { city: 'Pasadena', state: 'CA', latitude: 34.1478, longitude: -118.1445 };
const refused = { location: { prompt: 'denied' } } as const;

const searches = () => backEnd.log('graphql', 'ProviderSearch');
const openSearch = (device = {}) => renderInApp(<SearchScreen />, { route: 'SearchScreen', device });

/** An answer for a test to change. */
function pageInPasadena(limit: number) {
  const { searchPractices } = jest.requireActual('../../../local/directory/search');
  const searchInput = { filters: { proximity: { geoPoint: PASADENA, radiusInMiles: 2 } } };
  return searchPractices(Object.values(backEnd.state.practices), { limit, offset: 0, searchInput });
}

beforeEach(async () => {
  mockMapView.mockClear();
  await saveStoredValue(SEARCH_FILTER_LOCATION, null);
});

test('a member’s place is not left to the next one', async () => {
  function Place() {
    const { signOut } = useAuth();
    return <BaseText onPress={signOut}>{useSearchLocation().place?.city ?? 'Nowhere'}</BaseText>;
  }
  await saveStoredValue(SEARCH_FILTER_LOCATION, PASADENA);
  await renderInApp(<Place />, { route: 'GetStartedScreen' });
  fireEvent.press(await screen.findByText('Pasadena'));

  await waitFor(async () => expect(await getStoredValue(SEARCH_FILTER_LOCATION)).toBeUndefined());
  await screen.findByText('Nowhere');
});

test('a stored place is searched once, without a prompt', async () => {
  await saveStoredValue(SEARCH_FILTER_LOCATION, PASADENA);
  await openSearch();
  await screen.findByText('Arroyo Aesthetics');

  expect(screen.getByText('Pasadena, CA')).toBeOnTheScreen();
  expect(searches()).toHaveLength(1);
  expect(backEnd.log('device', 'requestLocationPermission')).toEqual([]);
});

test.each([
  ['prompt refused', refused, 'Consent Declined', "Don't allow", '23 Providers'],
  ['always allowed', { location: { background: 'granted' } }, 'Consent Approved', 'Always allow', '12 Providers'],
  [
    'no position',
    { location: { position: 'error' } },
    'Consent Approved',
    'Allow once/while using the app',
    '23 Providers',
  ],
])('%s: the answer is reported, and a search runs', async (_, device, event, type, found) => {
  await openSearch(device);
  await screen.findByText(found);
  expect(backEnd.bodies('events', event)).toMatchObject([{ properties: { event: { type } } }]);
});

test('only the enrolled practice wears the event’s badge', async () => {
  await openSearch(refused);
  await screen.findByText('Form & Frost');
  expect(screen.getAllByLabelText('Zeph Month Badge')).toHaveLength(1);
});

test('an answer without a page does not read as an empty area', async () => {
  backEnd.steer('graphql', 'ProviderSearch', { data: { providerSearch: null } });
  await openSearch(refused);
  expect(await screen.findByText(/unable to load the providers/)).toBeOnTheScreen();
});

const nowhere = [null, { __typename: 'GeoPoint', latitude: 0, longitude: 0 }];
test.each(nowhere)('a provider at %j has a card but no marker, and equal markers are fitted once', async (point) => {
  const page = pageInPasadena(10);
  page.edges[0].node.geoLocation = point;
  backEnd.steer('graphql', 'ProviderSearch', { data: { providerSearch: page } }, 2);
  await openSearch(refused);
  await screen.findByText(page.edges[0].node.displayName);
  const markers = [{ id: page.edges[1].node.providerOrganizationId }];
  await waitFor(() => expect(mockMapView.mock.lastCall).toMatchObject([{ markers }]));

  await fireEvent.press(screen.getByText('Sort by nearest'));
  await waitFor(() => expect(searches()).toHaveLength(2));
  await screen.findByText('2 Providers');
  expect(new Set(mockMapView.mock.calls.flatMap(([{ fit }]) => fit ?? [])).size).toBe(1);
});

test('a page of an older search is dropped', async () => {
  await openSearch(refused);
  const next = await screen.findByText('See Next 10');
  backEnd.steer('graphql', 'ProviderSearch', { hold: true });
  await fireEvent.press(next);
  await waitFor(() => expect(searches()).toHaveLength(2));
  await fireEvent.press(screen.getByText('Sort by nearest'));
  await waitFor(() => expect(searches().filter(({ answer }) => answer)).toHaveLength(2));
  backEnd.release();

  await waitFor(() => expect(searches().filter(({ answer }) => answer)).toHaveLength(3));
  expect(await screen.findByRole('button', { name: 'See Previous 10' })).toBeDisabled();
  expect(screen.getByText('Form & Frost')).toBeOnTheScreen();
});

test('turning a page reports the page that is left, then the new one, and a card its page', async () => {
  await openSearch(refused);
  await fireEvent.press(await screen.findByText('See Next 10'));
  const ranking = (activator: string, rank: number) => ({
    event: { activator, extra_data: { providers: expect.arrayContaining([{ id: expect.any(String), rank }]) } },
  });
  await waitFor(() =>
    expect(sentEvents('Results Viewed')).toMatchObject([
      { ...ranking('results_viewed', 1), results_count: 23 },
      ranking('pagination_next_button', 1),
      { ...ranking('results_viewed', 11), results_count: 23 },
    ]),
  );

  await fireEvent.press(screen.getAllByTestId('search-results-list-item-pressable')[0]!);
  await waitFor(() => expect(sentEvents('Provider Viewed')).toMatchObject([{ results_page: '2' }]));
});

test('a provider without a profile is selected and reported, but opens nothing', async () => {
  const page = pageInPasadena(1);
  const provider = Object.assign(page.edges[0].node, { profileSlug: null });
  backEnd.steer('graphql', 'ProviderSearch', { data: { providerSearch: page } });
  await openSearch(refused);
  await fireEvent.press(await screen.findByText(provider.displayName));

  expect(screen.getByTestId('search-results-list-item-pressable')).toBeSelected();
  expect(currentRoute()?.name).toBe('SearchScreen');
  const ids = { location_id: provider.providerOrganizationId, provider_id: provider.shipToAccountNumber };
  await waitFor(() => expect(sentEvents('Provider Viewed')).toMatchObject([{ provider: { ids } }]));
});

test('the answer to an older keystroke is dropped', async () => {
  const answers: Record<string, (places: (typeof PASADENA)[]) => void> = {};
  const suggest = (keyword: string) => new Promise<(typeof PASADENA)[]>((resolve) => (answers[keyword] = resolve));
  await renderInApp(<LocationPicker suggest={suggest} locate={async (place) => place} />);
  const field = screen.getByPlaceholderText('Search city, address, or zip code');
  await fireEvent.changeText(field, 'Pa');
  await fireEvent.changeText(field, 'Pas');

  await act(async () => answers.Pas!([PASADENA]));
  await act(async () => answers.Pa!([{ ...PASADENA, city: 'Palm Springs' }]));
  expect(screen.getByText('Pasadena')).toBeOnTheScreen();
  expect(screen.queryByText('Palm Springs')).toBeNull();
});

test('the options are the maker’s products in order, and outlast the clearing of the cache', async () => {
  function Options() {
    const { productFilters } = useSearchFilterContext();
    return <BaseText>{productFilters.map(({ value }) => value).join(' ')}</BaseText>;
  }
  await renderInApp(<Options />, { as: 'visitor' });
  const inOrder = await screen.findByText('12 10 14 11 71 3 4 6 2 5 1 87 9 13 7 8');

  await act(() => globalApolloClient.clearStore());
  expect(inOrder).toHaveTextContent('12 10 14 11 71 3 4 6 2 5 1 87 9 13 7 8');
});

test('the filters say which options could not be loaded, and show the others', async () => {
  backEnd.steer('graphql', 'ProviderSearchTreatmentAreas', { status: 500 }, 9);
  await renderInApp(<SearchFilterScreen />);
  expect(await screen.findByText(/unable to load the treatment areas/)).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Products'));
  expect(await screen.findByText(/CASPIRA/)).toBeOnTheScreen();
  expect(screen.queryByText(/unable to load the products/)).toBeNull();
});
