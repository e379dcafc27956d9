import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { parse } from 'graphql';
import { of } from 'rxjs';

import { createGapsLink } from './gapsLink';

const path = ['offers', 1, 'practice', 'profile', 'name'];
const whole = { practice: { profile: { name: 'Lakeside' } } };

test.each([
  ['only the named field', { practice: { profile: null } }, [{ message: 'down', path }], true],
  ['what holds the named field', { practice: null }, [{ message: 'down', path }], false],
  [
    'another field too',
    { practice: { profile: null } },
    [
      { message: 'down', path },
      { message: 'x', path: ['a'] },
    ],
    false,
  ],
])('an answer that lacks %s', async (_, offer, errors, passes) => {
  const answer = { data: { offers: [whole, offer] }, errors };
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    link: createGapsLink(['profile']).concat(new ApolloLink(() => of(answer))),
  });
  const asked = client.query({ query: parse('{ offers { practice { profile { name } } } }') });
  if (passes) expect((await asked).data).toEqual(answer.data);
  else await expect(asked).rejects.toThrow('down');
});
