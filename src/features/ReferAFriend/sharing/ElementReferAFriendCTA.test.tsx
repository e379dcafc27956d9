import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { clipboard } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { hushEmptyAnswers } from '@/testing/hushEmptyAnswers';
import { backEnd } from '@/testing/localBackEnd';
import { renderInApp } from '@/testing/renderInApp';

import { ElementReferAFriendCTA } from './ElementReferAFriendCTA';

jest.mock('@/platform/clipboard', () => ({ clipboard: { copy: jest.fn() } }));
jest.mock('@/platform/share', () => ({ shareText: jest.fn() }));

const entry = (type: string, fields: object) => ({ sys: { id: type, contentType: { sys: { id: type } } }, fields });
const block = entry('referAFriendCTA', {
  title: 'Code',
  noCodeTitle: 'No code',
  leftButtonCopy: 'Copy',
  rightButtonCopy: 'Share',
  first: entry('shareMessage', { title: 'Join', message: '{{referralCode}}{{other}}' }),
  second: entry('fadeModal', { title: 'At the limit', ctaCopy: 'Go' }),
});

const FAILURE = 'Something went wrong. Please try again later.';
const open = (options?: Parameters<typeof renderInApp>[1]) =>
  renderInApp(<ElementReferAFriendCTA blockContent={block} />, options);
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

hushEmptyAnswers();
beforeEach(() => {
  jest.mocked(clipboard.copy).mockReset().mockResolvedValue();
  jest.mocked(shareText).mockReset().mockResolvedValue({ isShared: true });
});

test.each([
  ['has not come yet', { delay: 300 }],
  ['failed to come', { errors: [{ message: 'Down' }] }],
])('a press while the profile %s creates no second one', async (_, answer) => {
  backEnd.steer('graphql', 'ReferringUserProfile', answer);
  await open();
  if ('errors' in answer) await screen.findByText('No code');
  await press('Copy');

  await screen.findByText('Referral code copied to clipboard');
  expect(clipboard.copy).toHaveBeenCalledWith('ABC123');
  expect(backEnd.log('graphql', 'ReferringUserProfileCreate')).toEqual([]);
});

test('an empty answer is not taken for a member without a code', async () => {
  backEnd.steer('graphql', 'ReferringUserProfile', { data: null }, 5);
  await open();
  await screen.findByText('No code');
  await press('Copy');
  await screen.findByText(FAILURE);
  expect(backEnd.log('graphql', 'ReferringUserProfileCreate')).toEqual([]);
});

test('over the limit, the dialog runs the button that was pressed last', async () => {
  await open({ as: 'kay' });
  await press('Copy');
  await press('Close');
  await press('Share');
  await press('Go');

  await waitFor(() => expect(shareText).toHaveBeenCalledWith({ title: 'Join', message: 'KAY-456' }));
  expect(clipboard.copy).not.toHaveBeenCalled();
});

test('a refused creation is told, shares nothing, and can be tried again', async () => {
  const error = { __typename: 'MutationError', code: 'X', message: 'No', friendlyMessage: null };
  backEnd.steer('graphql', 'ReferringUserProfileCreate', {
    data: { referringUserProfileCreate: { __typename: 'ReferringUserProfileCreateFailure', error } },
  });
  await open({ as: 'eve' });
  await press('Share');
  await screen.findByText(FAILURE);
  expect(shareText).not.toHaveBeenCalled();

  await press('Share');
  await screen.findByText(/^Code \w{3}-\w{3}$/);
  await waitFor(() => expect(shareText).toHaveBeenCalledTimes(1));
});

test('a copy that fails is not confirmed', async () => {
  jest.mocked(clipboard.copy).mockRejectedValue(new Error('Refused'));
  await open();
  await press('Copy');
  await screen.findByText(FAILURE);
  expect(screen.queryByText('Referral code copied to clipboard')).toBeNull();
});
