import { useElements } from '@/design/elements/VeskElementsProvider';
import { useScreenWidth } from '@/design/layout/useScreenWidth';
import type { FinancingApplication } from '@/features/Financing/records';
import { CHERRY_FAQ_CODEIDS, UI_CHERRY_PAYMENT_REQUEST_STATUS } from '@/features/Financing/vocabularies';
import { useFinancingWalletSegmentEvents } from '@/features/PaymentPlans/analytics/useFinancingWalletSegmentEvents';
import { CherryLogo } from '@/features/PaymentPlans/assets/marks';
import { formatBalance } from '@/features/PaymentPlans/balance';
import { BalanceCard } from '@/features/PaymentPlans/components/BalanceCard';
import { Button } from '@/features/PaymentPlans/components/Button';
import { CherryFinancingFaq } from '@/features/PaymentPlans/components/CherryFinancingFaq';
import { useFindAProvider } from '@/features/PaymentPlans/destinations';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

import { ContentSection, CTASection, Statement } from './layout';
import { PatientPortalButton } from './PatientPortalButton';

const ids = testIDs.wallet.financing.approved;

export function ApprovedApplication({ financingApplication }: { financingApplication: FinancingApplication }) {
  const balance = financingApplication.availableBalanceInCents ?? 0;
  const amount = formatBalance(balance);
  const hasSpent = financingApplication.paymentApprovalRequests?.requests.some(
    ({ status }) => status === UI_CHERRY_PAYMENT_REQUEST_STATUS.completed,
  );

  const statement = hasSpent
    ? {
        headline: `Your remaining balance is ${amount}`,
        body: 'Track your payoff progress, view previous and future payments, edit payment methods, manage autopay, and view the terms of your plan—all in the Cherry Patient Portal.',
      }
    : { headline: 'You’re approved!', body: 'You can now use your available balance at participating Vesk providers.' };

  return (
    <>
      <ContentSection>
        <BalanceCard value={amount} financingApplication={financingApplication} />
        <Statement {...statement} isBelowCard testID={ids.header} />
        <CherryFinancingFaq contentfulFaqCodeID={CHERRY_FAQ_CODEIDS.approved} testID={ids.faqContent} />
      </ContentSection>
      <CTASection>
        {hasSpent && <PatientPortalButton testID={ids.viewInCherryPatientPortal} />}
        <EstimatorButton availableBalanceInCents={balance} isPrimary={!hasSpent} />
        {!hasSpent && <FindProviderButton />}
      </CTASection>
    </>
  );
}

function EstimatorButton({
  availableBalanceInCents,
  isPrimary,
}: {
  availableBalanceInCents: number;
  isPrimary: boolean;
}) {
  const { trackWalletEstimatorCTAClicked } = useFinancingWalletSegmentEvents();
  const { Default, Inverted } = useElements().theme.Color.Icon.Neutral;
  const isNarrow = useScreenWidth() < 360;

  const open = () => {
    trackWalletEstimatorCTAClicked();
    navigate('CherryFinancingPaymentEstimatorScreen', { availableBalanceInCents });
  };

  return (
    <Button
      accessibilityLabel="Estimate Monthly Payments with Cherry"
      icon={<CherryLogo width={62} height={18} color={isPrimary ? Inverted : Default} />}
      iconPosition="right"
      onPress={open}
      skipTitleCasing
      testID={ids.openEstimator}
      textStyle={isNarrow && { fontSize: 13 }}
      type={isPrimary ? 'contained' : 'outline'}
    >
      Estimate Monthly Payments with
    </Button>
  );
}

function FindProviderButton() {
  const { trackWalletCTAClicked } = useFinancingWalletSegmentEvents();
  const { findAProvider } = useFindAProvider();
  const label = 'Find a Vesk Provider';

  const search = () => {
    trackWalletCTAClicked(label, AnalyticsConstants.screens.searchScreen);
    findAProvider();
  };

  return (
    <Button type="outline" onPress={search} testID={ids.findProvider}>
      {label}
    </Button>
  );
}
