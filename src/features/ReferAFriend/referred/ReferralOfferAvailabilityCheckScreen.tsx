import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { LayoutRectangle } from 'react-native';

import { ReferralError } from '@/features/ReferAFriend/results/ReferralError';
import { ReferralLoading } from '@/features/ReferAFriend/results/ReferralLoading';
import { useIsEligibleForReferralFlow } from '@/features/ReferAFriend/useIsEligibleForReferralFlow';
import { INVALID_CODE_MESSAGE, useReferralProfileData } from '@/features/ReferAFriend/useReferralProfileData';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { useWhen } from '@/shared/hooks/useWhen';

const NOT_AVAILABLE = 'We’re sorry — this referral offer is no longer available.';

/** Where a friend's link takes someone who is already logged in. */
export function ReferralOfferAvailabilityCheckScreen() {
  const navigation = useNavigation();
  const { referringUserCode } = useRouteParams('ReferralOfferAvailabilityCheckScreen');
  const { isEligible, loading } = useIsEligibleForReferralFlow();
  const lookup = useReferralProfileData('ReferralOfferAvailabilityCheckScreen');
  const [spinnerLayout, setSpinnerLayout] = useState<LayoutRectangle>();

  useWhen(referringUserCode, lookup.getReferralProfileData);

  const friendlyCode = lookup.referralProfileData?.referringUserCodeInfo?.friendlyReferringUserCode;
  useEffect(() => {
    if (loading || !isEligible || !friendlyCode) return;
    navigation.dispatch(
      StackActions.replace('FriendlyReferralCodeInputScreen', { postSignup: true, referringUserCode: friendlyCode }),
    );
  }, [navigation, loading, isEligible, friendlyCode]);

  const hasNoCode = !referringUserCode || (lookup.referralProfileData && !friendlyCode);
  const codeFailure = hasNoCode ? INVALID_CODE_MESSAGE : lookup.referralErrorMessage;
  const failure = isEligible ? codeFailure : NOT_AVAILABLE;

  if (loading || !failure) return <ReferralLoading postSignup onSpinnerLayout={setSpinnerLayout} />;
  return <ReferralError friendlyError={failure} loadingSpinnerLayout={spinnerLayout} />;
}
