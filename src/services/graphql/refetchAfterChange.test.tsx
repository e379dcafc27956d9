import { useQuery } from '@apollo/client/react';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from 'react-native';

import { backEnd } from '@/testing/localBackEnd';
import { renderInApp } from '@/testing/renderInApp';

import { JORDAN } from '../../../local/seed/cast';
import { globalApolloClient } from './createApolloClient';
import { graphql } from './programme';
import { refetchAfterChange } from './refetchAfterChange';

const NAME_QUERY = graphql(`
  query ChangedName {
    viewer {
      id
      profile {
        id
        firstName
      }
    }
  }
`);

let refetched: Promise<unknown>;

function Editor() {
  const { observable } = useQuery(NAME_QUERY, { fetchPolicy: 'network-only' });
  const rename = () => {
    backEnd.state.members[JORDAN]!.firstName = 'Jo';
    refetched = refetchAfterChange(observable).catch(() => {});
  };
  return <Button title="Rename" onPress={rename} />;
}

function Page() {
  const { data } = useQuery(NAME_QUERY, { fetchPolicy: 'cache-only' });
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Button title={data?.viewer?.profile?.firstName ?? 'nobody'} testID="close" onPress={() => setIsOpen(false)} />
      {isOpen ? <Editor /> : null}
    </>
  );
}

const hold = () => backEnd.steer('graphql', 'ChangedName', { hold: true });
const requests = (count: number) => waitFor(() => expect(backEnd.log('graphql', 'ChangedName')).toHaveLength(count));

async function renameAndClose() {
  fireEvent.press(screen.getByText('Rename'));
  fireEvent.press(screen.getByTestId('close'));
  // The client lets a query go one turn after its screen.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
}

test('the change reaches the screen below, though the one that asked has closed', async () => {
  await renderInApp(<Page />);
  await screen.findByText('Jordan');
  hold();
  await renameAndClose();
  await requests(2);
  backEnd.release();
  expect(await screen.findByText('Jo')).toBeOnTheScreen();
});

test('an answer from before the change is not the last word', async () => {
  hold();
  await renderInApp(<Page />);
  await requests(1);
  await renameAndClose();
  backEnd.release();
  expect(await screen.findByText('Jo')).toBeOnTheScreen();
});

test('a logout ends it, and nothing of the member comes back', async () => {
  hold();
  await renderInApp(<Page />);
  await requests(1);
  await renameAndClose();
  await act(async () => {
    await globalApolloClient.clearStore();
    backEnd.release();
    await refetched;
  });
  expect(globalApolloClient.readQuery({ query: NAME_QUERY })).toBeNull();
  await requests(1);
});
