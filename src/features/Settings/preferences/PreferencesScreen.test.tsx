import { screen } from '@testing-library/react-native';

import { CommunicationPreferencesScreenDEPRECATED } from '@/features/Settings/centre/CommunicationPreferencesScreen';
import { hushEmptyAnswers } from '@/testing/hushEmptyAnswers';
import { backEnd } from '@/testing/localBackEnd';
import { renderInApp } from '@/testing/renderInApp';

import { EmailPreferencesScreen } from './PreferencesScreen';

hushEmptyAnswers();

test.each([
  ['emailPreferencesQuery', EmailPreferencesScreen, /We encountered an error trying to load this page/],
  ['communicationPreferencesQuery', CommunicationPreferencesScreenDEPRECATED, /Unable to fetch your preferences/],
])('an empty answer to %s ends the loading', async (query, Page, message) => {
  backEnd.steer('graphql', query, { data: null }, 5);
  await renderInApp(<Page />);
  expect(await screen.findByText(message)).toBeTruthy();
});
