import { CHERRY_FAQ_CODEIDS } from '@/features/Financing/vocabularies';
import { CherryFinancingFaq } from '@/features/PaymentPlans/components/CherryFinancingFaq';
import { testIDs } from '@/shared/testIDs';

import { ContentSection, CTASection, Statement } from './layout';
import { PatientPortalButton } from './PatientPortalButton';

const ids = testIDs.wallet.financing.denied;

export function DeniedApplication() {
  return (
    <>
      <ContentSection>
        <Statement
          headline="We're sorry, Cherry has denied your application."
          body="While Cherry is unable to approve your application at this time, you may be eligible to reapply again in 30 days. You can review reasons for denial in the Cherry Patient Portal."
          testID={ids.header}
        />
        <CherryFinancingFaq contentfulFaqCodeID={CHERRY_FAQ_CODEIDS.denied} testID={ids.faqContent} />
      </ContentSection>
      <CTASection>
        <PatientPortalButton pageTitle="Cherry Patient Portal" markSize={24} testID={ids.viewInCherryButton} />
      </CTASection>
    </>
  );
}
