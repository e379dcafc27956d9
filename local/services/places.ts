import { findTowns, isMeant } from '../directory/search';
import type { Service } from '../http';
import { towns } from '../seed/directory/towns';
import { receiver } from './receivers';

/** The service predicts it, but knows no position for it. */
const NOWHERE = { city: 'Nowhere', state: 'CA' };

const prediction = (placeId: string, text: string) => ({ placePrediction: { placeId, text: { text } } });

function predict(input: string) {
  const found = findTowns(input).map(({ city, state, zipCode }) =>
    prediction(`place-${zipCode}`, `${city}, ${state} ${zipCode}, USA`),
  );
  if (isMeant(NOWHERE, input)) found.push(prediction('place-nowhere', `${NOWHERE.city}, ${NOWHERE.state}, USA`));
  // The service leaves an empty list out.
  return found.length ? { suggestions: found.slice(0, 5) } : {};
}

function describe(id: string) {
  const town = towns.find(({ zipCode }) => id === `place-${zipCode}`);
  if (!town) return { id, displayName: { text: NOWHERE.city } };
  return { id, displayName: { text: town.city }, location: { latitude: town.latitude, longitude: town.longitude } };
}

/** Predicts places from what is typed, and tells where one lies. */
export const service: Service = {
  name: 'places',
  routes: [
    {
      path: 'POST /places/v1/places:autocomplete',
      name: 'fetchPredictions',
      answer: ({ body }) => ({ body: predict(body.input) }),
    },
    {
      path: 'GET /places/v1/places/:id',
      name: 'fetchPlaceByID',
      answer: ({ params }) => ({ body: describe(params.id!) }),
    },
    ...receiver('places').routes,
  ],
};
