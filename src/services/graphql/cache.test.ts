import { gql } from '@apollo/client';

import { createCache } from './cache';

const member = (profile: object) => ({
  viewer: { __typename: 'Viewer', id: 'V1', profile: { __typename: 'ConsumerProfile', id: 'P1', ...profile } },
});
const profileQuery = (selection: string) => gql(`{ viewer { id profile { id ${selection} } } }`);

it('keeps what two queries ask of one object without id, so that neither fetches again', () => {
  const cache = createCache();
  const dollars = profileQuery('loyalty { id points { available } }');
  const tier = profileQuery('loyalty { id points { tier } }');
  const loyalty = (points: object) => ({
    loyalty: { __typename: 'ConsumerLoyalty', id: 'L1', points: { __typename: 'LoyaltyPoints', ...points } },
  });

  cache.writeQuery({ query: dollars, data: member(loyalty({ available: 120 })) });
  cache.writeQuery({ query: tier, data: member(loyalty({ tier: 'GOLD' })) });
  expect(cache.readQuery({ query: dollars })).toEqual(member(loyalty({ available: 120 })));
});

it.each([null, ''])('keeps the member’s tier date when the API answers %j for it', (empty) => {
  const cache = createCache();
  const query = gql('{ points { tierMemberSince } }');
  const points = (tierMemberSince: unknown) => ({ points: { __typename: 'LoyaltyPoints', tierMemberSince } });

  cache.writeQuery({ query, data: points('2021') });
  cache.writeQuery({ query, data: points(empty) });
  expect(cache.readQuery({ query })).toEqual(points('2021'));
  cache.writeQuery({ query, data: points('2024') });
  expect(cache.readQuery({ query })).toEqual(points('2024'));
});
