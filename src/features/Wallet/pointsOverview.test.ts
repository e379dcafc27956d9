import { mapConsumerProfileToWalletCard } from './pointsOverview';

test('a points card without a balance or a name never reads "undefined"', () => {
  expect(mapConsumerProfileToWalletCard()).toEqual({ value: '0 points', displayName: '' });
  expect(mapConsumerProfileToWalletCard({ lastName: 'Avery', loyalty: { points: {} } })).toMatchObject({
    value: '0 points',
    displayName: 'Avery',
  });
});
