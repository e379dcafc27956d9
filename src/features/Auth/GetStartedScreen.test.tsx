import { useIsFocused } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';

import { useReferralProfileData } from '@/features/ReferAFriend/useReferralProfileData';
import * as appState from '@/platform/appState';
import { navigate } from '@/services/navigation/navigation';

import { GetStartedScreen } from './GetStartedScreen';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn(() => true) }));
jest.mock('@/services/navigation/navigation', () => ({ navigate: jest.fn() }));
jest.mock('@/services/attribution/AttributionProvider', () => ({
  useReferringUserCode: () => ['long-code', jest.fn()],
}));
jest.mock('@/features/ReferAFriend/useReferralProfileData', () => ({ useReferralProfileData: jest.fn() }));

it('sends a friend who came by a link on to the referral once, and again after the app was away', () => {
  let leave!: () => void;
  jest.spyOn(appState, 'subscribeToAppState').mockImplementation((listener) => {
    leave = () => listener('background');
    return () => {};
  });
  const lookup = { getReferralProfileData: jest.fn(), referralProfileData: undefined };
  jest.mocked(useReferralProfileData).mockReturnValue(lookup as any);
  const { rerender } = render(<GetStartedScreen />);
  const draw = (isFocused: boolean) => {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    rerender(<GetStartedScreen />);
  };
  expect(lookup.getReferralProfileData).toHaveBeenCalledWith('long-code');

  // The answer comes while another screen covers this one.
  const referralProfileData = { referringUserCodeInfo: { isOverLimit: false, friendlyReferringUserCode: 'ANNE01' } };
  jest.mocked(useReferralProfileData).mockReturnValue({ ...lookup, referralProfileData } as any);
  draw(false);
  expect(navigate).not.toHaveBeenCalled();
  draw(true);
  expect(jest.mocked(navigate).mock.calls).toEqual([
    ['FriendlyReferralCodeInputScreen', { referringUserCode: 'ANNE01' }],
  ]);

  draw(false);
  draw(true);
  expect(navigate).toHaveBeenCalledTimes(1);
  draw(false);
  act(() => leave());
  draw(true);
  expect(navigate).toHaveBeenCalledTimes(2);
});
