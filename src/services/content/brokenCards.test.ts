import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { parse } from 'graphql';
import { of } from 'rxjs';

import { createBrokenCardsLink } from './brokenCards';

const QUERY = parse(`
  query articlesQuery {
    composeCardsCollection {
      items {
        cardsCollection {
          items {
            slug
            hero {
              slug
            }
          }
        }
      }
    }
  }
`);

test('a card whose picture is not published is gone from the cached answer too', async () => {
  const cards = [
    { slug: 'lips', hero: { slug: 'a' } },
    { slug: 'eyes', hero: null },
  ];
  const answer = {
    data: { composeCardsCollection: { items: [{ cardsCollection: { items: cards } }] } },
    errors: [
      { message: 'broken', path: ['composeCardsCollection', 'items', 0, 'cardsCollection', 'items', 1, 'hero'] },
      { message: 'elsewhere', path: ['routeCollection'] },
    ],
  };
  const link = createBrokenCardsLink().concat(new ApolloLink(() => of(answer)));
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  await client.query({ query: QUERY, errorPolicy: 'all' });
  const cached = client.readQuery<typeof answer.data>({ query: QUERY });
  expect(cached?.composeCardsCollection.items[0]!.cardsCollection.items).toEqual([cards[0], null]);
});
