import type { ProviderSearchFilters } from '../resolvers/types';
import { practices } from '../seed/directory/practices';
import { findTowns, searchPractices } from './search';

function total(radiusInMiles: number, filters: Partial<ProviderSearchFilters> = {}) {
  const proximity = { geoPoint: { latitude: 34.0522, longitude: -118.2437 }, radiusInMiles };
  const search = { limit: 10, offset: 0, searchInput: { filters: { proximity, ...filters } } };
  return searchPractices(Object.values(practices), search).offsetPageInfo.totalResults;
}

test('a wider radius finds more', () => {
  expect([5, 10, 25, 50].map((radius) => total(radius))).toEqual([9, 23, 29, 33]);
});

test.each([
  { hours: { isOpenOnSaturday: true } },
  { hours: { isOpenOnSunday: true } },
  { hours: { isOpenPast5pm: true } },
  { profile: { offersOnlineBooking: true } },
  { profile: { offersFinancing: true } },
  { profile: { productIds: ['1', '87'] } },
  { profile: { treatmentAreaIds: ['undereye-hollows'] } },
])('%j keeps some practices and drops some', (filters) => {
  expect(total(10, filters)).toBeGreaterThan(0);
  expect(total(10, filters)).toBeLessThan(23);
});

test.each([
  ['pasa', ['Pasadena']],
  ['Pasadena, CA', ['Pasadena']],
  ['911', ['Pasadena']],
  ['hollyw', ['West Hollywood']],
  ['ca', []],
])('"%s" finds %j', (keyword, cities) => {
  expect(findTowns(keyword).map(({ city }) => city)).toEqual(cities);
});
