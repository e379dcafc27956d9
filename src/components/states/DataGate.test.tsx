import { render, screen } from '@testing-library/react-native';

import { BodyMediumRegular as Text } from '@/design/typography/legacy';

import { DataGate } from './DataGate';

const error = new Error('refused');

it.each([
  ['a first load', { data: undefined, loading: true }, 'loading'],
  ['a retry', { data: undefined, loading: true, error }, 'loading'],
  ['a failure that was mapped to an empty list', { data: [], loading: false, error }, 'failed'],
  ['an answer without items', { data: [], loading: false }, 'empty'],
  ['a refresh', { data: ['a'], loading: true }, 'a'],
  ['a failed refresh', { data: ['a'], loading: false, error }, 'a'],
])('shows the right state for %s', async (_name, result, shown) => {
  await render(
    <DataGate<string[]>
      result={result}
      whenFailed={<Text>failed</Text>}
      whenLoading={<Text>loading</Text>}
      whenEmpty={<Text>empty</Text>}
    >
      {(items) => <Text>{items.join()}</Text>}
    </DataGate>,
  );
  expect(screen.getByText(shown)).toBeOnTheScreen();
});
