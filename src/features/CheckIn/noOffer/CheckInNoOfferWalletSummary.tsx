import type { LayoutRectangle } from 'react-native';

import { NoOfferSummary } from './NoOfferSummary';
import { toProfileSummary, useWalletSummary } from './walletSummary';

export function CheckInNoOfferWalletSummary({ loadingSpinnerLayout }: { loadingSpinnerLayout: LayoutRectangle }) {
  const { walletSummaryData } = useWalletSummary();
  return <NoOfferSummary summary={toProfileSummary(walletSummaryData)} loadingSpinnerLayout={loadingSpinnerLayout} />;
}
