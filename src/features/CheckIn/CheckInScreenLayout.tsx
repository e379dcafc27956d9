import { useState } from 'react';

import { CheckInLoadingComponent } from '@/components/checkInLoading/CheckInLoadingComponent';

import type { CheckInProps } from './checkInOutcome';
import { CheckInPage } from './CheckInPage';
import { CheckInNoOfferWalletSummary } from './noOffer/CheckInNoOfferWalletSummary';
import { CheckInOffer } from './offer/CheckInOffer';
import { CheckInStatus, useCheckIn } from './useCheckIn';

const FAILURES: string[] = [CheckInStatus.Error, CheckInStatus.Timeout, CheckInStatus.LoginRequired];

export function CheckInScreenLayout(checkIn: CheckInProps) {
  const { status, offer } = useCheckIn(checkIn);
  const [spinnerLayout, setSpinnerLayout] = useState({ x: 0, y: 0, width: 0, height: 0 });
  const hasFailed = FAILURES.includes(status);

  return (
    <CheckInPage testID={checkIn.testID}>
      {status === CheckInStatus.Loading || hasFailed ? (
        <CheckInLoadingComponent shouldExitLoading={hasFailed} onSpinnerLayout={setSpinnerLayout} />
      ) : offer ? (
        <CheckInOffer
          promotion={offer.promotion}
          transitionViewedExtraData={checkIn.transitionViewedExtraData}
          checkinDurationInMilliseconds={offer.durationInMilliseconds}
        />
      ) : (
        <CheckInNoOfferWalletSummary loadingSpinnerLayout={spinnerLayout} />
      )}
    </CheckInPage>
  );
}
