import { getAuthHeaders } from './requestHeaders';

it.each([
  [
    { anonymousId: null, veskId: 'M' },
    { 'krv-consumer-known': 'M', authorization: '' },
  ],
  [{ anonymousId: 'A' }, { 'KRV-SID': 'anon:A#app:consumer-mobile', 'krv-consumer-anon': 'A', authorization: '' }],
  [
    { anonymousId: 'A', veskId: 'M', accessToken: 'T' },
    {
      'KRV-SID': 'user:M#anon:A#app:consumer-mobile',
      'krv-consumer-anon': 'A',
      'krv-consumer-known': 'M',
      authorization: 'Bearer T',
    },
  ],
])('sends the ids and the token that are known: %j', (identity, headers) => {
  expect(getAuthHeaders(identity, { 'x-own': '1', authorization: 'old' })).toEqual({ 'x-own': '1', ...headers });
});
