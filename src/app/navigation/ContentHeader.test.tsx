import { screen, waitFor } from '@testing-library/react-native';
import { StatusBar } from 'react-native';

import { DiscoverScreen } from '@/features/Discover/DiscoverScreen';
import { renderInApp } from '@/testing/renderInApp';

import { ContentHeader } from './ContentHeader';

test.each([
  ['jordan', 'dark-content'],
  ['kay', 'light-content'],
] as const)('over the header that %s sees, the status bar has %s, whatever page stands below', async (as, style) => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle').mockClear();
  await renderInApp(
    <>
      <ContentHeader title="Discover" backTitle="Home" />
      <DiscoverScreen />
    </>,
    { as },
  );
  await screen.findByText('Your guide to all things aesthetics.');
  await waitFor(() => expect(setBarStyle).toHaveBeenLastCalledWith(style, true));
});
