import { renderHook } from '@testing-library/react-native';

import { useReferAFriendSegmentEvents } from './useReferAFriendSegmentEvents';

const mockClient = { offerFailed: jest.fn(), campaignShared: jest.fn() };
let mockIsLoggedIn = false;
jest.mock('@/services/analytics/AnalyticsProvider', () => ({ useAnalytics: () => ({ track: () => mockClient }) }));
jest.mock('@/services/auth/AuthContext', () => ({ useAuth: () => ({ isLoggedIn: mockIsLoggedIn }) }));

test('an event that both can send tells a visitor from a member', () => {
  const { result, rerender } = renderHook(useReferAFriendSegmentEvents);
  result.current.trackFriendAlreadyAMemberWideScale();
  mockIsLoggedIn = true;
  rerender({});
  result.current.trackFriendAlreadyAMemberWideScale();

  expect(mockClient.offerFailed.mock.calls.map(([{ event }]) => event.user_status)).toEqual([
    'logged_out',
    'logged_in',
  ]);
});

test.each([
  [undefined, 'Refer a Friend'],
  ['', ''],
])('the campaign name %p is sent as %p', (given, campaign_name) => {
  renderHook(useReferAFriendSegmentEvents).result.current.trackCampaignSharedWideScale(given, 'c1');
  expect(mockClient.campaignShared).toHaveBeenLastCalledWith(
    expect.objectContaining({ campaign: { campaign_name, campaign_id: 'c1', campaign_type: 'Referral' } }),
  );
});
