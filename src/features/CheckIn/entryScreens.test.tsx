import { screen, waitFor } from '@testing-library/react-native';

import { backEnd } from '@/testing/localBackEnd';
import { renderInApp } from '@/testing/renderInApp';

import { CheckInPracticeScreen } from './entryScreens';

const MUTATION = 'UserCheckInToPractice';

// The spinner never rests, and its frames would fall between the steps of a test.
beforeEach(() => void jest.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0));

const checkIn = () =>
  renderInApp(<CheckInPracticeScreen />, {
    route: 'CheckInPracticeScreen',
    params: { sapShipToAccountNumber: '1000200030' },
  });

test('the member waits through a retry, and never reads that there is no offer', async () => {
  const error = { __typename: 'MutationError', code: 'BUSY', message: 'Busy', friendlyMessage: null };
  backEnd.steer('graphql', MUTATION, {
    data: { userCheckInToPracticeV2: { __typename: 'UserCheckInToPracticeError', error } },
  });
  backEnd.steer('graphql', MUTATION, { delay: 800 });
  await checkIn();
  await waitFor(() => expect(backEnd.log('events', 'Transition Viewed')).toHaveLength(1));
  expect(screen.getByText('Checking for offers...')).toBeOnTheScreen();

  await screen.findByTestId('check-in-offer-title-value', {}, { timeout: 5000 });
  expect(backEnd.log('graphql', 'walletSummaryQuery')).toHaveLength(0);
  await waitFor(() =>
    expect(backEnd.bodies('events', 'Offer Presented')).toMatchObject([
      {
        properties: {
          provider: { ids: { provider_id: '1000200030' } },
          offer: {
            promotion_id: 'promotion-check-in',
            offer_type: 'Discount',
            offer_value: '25',
            offer_expiration: expect.any(String),
          },
        },
      },
    ]),
  );
});

test('an empty answer is a failure to repeat, not a day without offers', async () => {
  backEnd.steer('graphql', MUTATION, { data: { userCheckInToPracticeV2: null } });
  await checkIn();
  await screen.findByTestId('check-in-offer-title-value', {}, { timeout: 5000 });
  expect(backEnd.log('graphql', MUTATION)).toHaveLength(2);
});

test('a win stands, and is not repeated, when the wallet cannot be fetched', async () => {
  backEnd.steer('graphql', 'walletProfileQuery', { status: 500 }, 5);
  await checkIn();
  await screen.findByTestId('check-in-offer-title-value', {}, { timeout: 5000 });
  await waitFor(() => expect(backEnd.log('graphql', 'walletProfileQuery').length).toBeGreaterThan(1));
  expect(backEnd.log('graphql', MUTATION)).toHaveLength(1);
});
