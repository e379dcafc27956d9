import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useToast } from '@/components/toast/ToastProvider';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyExtraSmallRegular } from '@/design/typography/elements';
import {
  CHERRY_ESIGN_DISCLOSURES,
  CHERRY_LENDING_PARTNERS_URL,
  CHERRY_TERMS_OF_SERVICE,
} from '@/features/Financing/addresses';
import type { FinancingApplication, FinancingPatient } from '@/features/Financing/records';
import { UI_CHERRY_REFRESH_MUTATION_URL_SOURCE } from '@/features/Financing/vocabularies';
import { useFinancingWalletSegmentEvents } from '@/features/PaymentPlans/analytics/useFinancingWalletSegmentEvents';
import { RefreshLogo } from '@/features/PaymentPlans/assets/icons';
import { prettyAvailableBalance } from '@/features/PaymentPlans/balance';
import { BalanceCard } from '@/features/PaymentPlans/components/BalanceCard';
import { Button } from '@/features/PaymentPlans/components/Button';
import { TextLink } from '@/features/PaymentPlans/components/TextLink';
import { updateFinancingApplicationFragment } from '@/features/PaymentPlans/financingUpdates';
import { useCherryFinancingApplicationRefresh } from '@/features/PaymentPlans/refresh/useCherryFinancingApplicationRefresh';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { navigate } from '@/services/navigation/navigation';
import { useFromHere } from '@/services/navigation/useFromHere';
import { testIDs } from '@/shared/testIDs';

import { ContentSection, CTASection, Statement } from './layout';

const ids = testIDs.wallet.financing.expired;

type ExpiredProps = { patient: FinancingPatient; financingApplication: FinancingApplication };

export function ExpiredApplication({ patient, financingApplication }: ExpiredProps) {
  const { id: applicationId, availableBalanceInCents } = financingApplication;
  const fromHere = useFromHere();
  const { showToast } = useToast();
  const { trackWalletCTAClicked } = useFinancingWalletSegmentEvents();
  const { refreshFinancingApplication } = useCherryFinancingApplicationRefresh({ applicationId });
  const [loading, setLoading] = useState(false);

  async function refresh() {
    trackWalletCTAClicked('Refresh', AnalyticsConstants.screens.financingApplicationRefreshScreen);
    setLoading(true);
    const result = await refreshFinancingApplication();
    setLoading(false);

    if (!result) {
      const text = 'We encountered an error loading some of your information. Please try again.';
      fromHere(() => showToast({ text, variant: 'warning' }));
    } else if (result.application) {
      const { expiresAt, ...application } = result.application;
      updateFinancingApplicationFragment({ ...application, expiresAt: expiresAt?.format ?? null });
    } else if (result.urlSource === UI_CHERRY_REFRESH_MUTATION_URL_SOURCE.patientCreate) {
      const { webViewUrl } = result;
      fromHere(() => navigate('CherryFinancingApplicationScreen', { refreshUrl: webViewUrl }));
    } else if (result.webViewUrl) {
      const { webViewUrl } = result;
      fromHere(() => navigate('CherryFinancingRefreshApplicationScreen', { applicationId, webViewUrl, patient }));
    }
  }

  return (
    <>
      <ContentSection>
        <BalanceCard
          value={prettyAvailableBalance(availableBalanceInCents)}
          financingApplication={financingApplication}
        />
        <Statement
          headline="Your Cherry balance has expired"
          body="Still interested in paying for treatments over time? Click below to refresh your application. This will initiate a soft credit check, which won't impact your credit score."
          isBelowCard
          testID={ids.header}
        />
        <FinePrint />
      </ContentSection>
      <CTASection>
        <Button
          icon={<RefreshLogo />}
          loading={loading}
          disabled={loading}
          onPress={refresh}
          testID={ids.refreshButton}
        >
          Refresh
        </Button>
      </CTASection>
    </>
  );
}

function FinePrint() {
  const style = [styles.paragraph, { color: useElements().theme.Color.Text.Neutral.Support }];

  return (
    <View style={styles.finePrint}>
      <BodyExtraSmallRegular style={style}>
        {'See\u00a0'}
        <LegalLink
          title="Cherry’s Lending Partners"
          uri={CHERRY_LENDING_PARTNERS_URL}
          testID={ids.cherryLendingPartnersLink}
        />
        {'. See\u00a0'}
        <LegalLink title="Terms of Service" uri={CHERRY_TERMS_OF_SERVICE} testID={ids.cherryTermsOfServiceLink} />.
      </BodyExtraSmallRegular>
      <BodyExtraSmallRegular style={style}>
        {
          'You understand that by clicking on the "Refresh" button, you are providing ‘written instructions’ under the Fair Credit Reporting Act authorizing Cherry Technologies Inc., as agent for Ostrel, to obtain information from your personal credit profile or other information from Experian solely to prequalify for a retail installment contract. You further agree to the '
        }
        <LegalLink
          title="Cherry E-Sign Disclosures and Consent"
          uri={CHERRY_ESIGN_DISCLOSURES}
          testID={ids.cherryESignDisclosuresAndConsentLink}
        />
        .
      </BodyExtraSmallRegular>
    </View>
  );
}

function LegalLink({ title, uri, testID }: { title: string; uri: string; testID: string }) {
  const { trackWalletCTAClicked } = useFinancingWalletSegmentEvents();

  const open = () => {
    trackWalletCTAClicked(title, uri);
    navigate('WebViewScreen', { uri, title });
  };

  return (
    <TextLink onPress={open} testID={testID}>
      {title}
    </TextLink>
  );
}

const styles = StyleSheet.create({
  finePrint: { gap: 16 },
  paragraph: { fontSize: 12, lineHeight: 18 },
});
