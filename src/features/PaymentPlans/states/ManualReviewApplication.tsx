import { CHERRY_FAQ_CODEIDS } from '@/features/Financing/vocabularies';
import { CherryFinancingFaq } from '@/features/PaymentPlans/components/CherryFinancingFaq';
import { testIDs } from '@/shared/testIDs';

import { ContentSection, Statement } from './layout';

const ids = testIDs.wallet.financing.in_review;

export function ManualReviewApplication() {
  return (
    <ContentSection>
      <Statement
        headline="Cherry is reviewing your application"
        body="We appreciate your patience. You should hear back from Cherry regarding the status of your application within one business day."
        testID={ids.header}
      />
      <CherryFinancingFaq contentfulFaqCodeID={CHERRY_FAQ_CODEIDS.manualReview} testID={ids.faqContent} />
    </ContentSection>
  );
}
