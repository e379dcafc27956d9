import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import {
  BodyMediumRegular,
  BodySmallBold,
  BodySmallRegular,
  HeadlineSmallPrimaryMedium,
} from '@/design/typography/elements';
import { CHERRY_PATIENT_PORTAL_URL } from '@/features/Financing/addresses';
import { CHERRY_FAQ_CODEIDS } from '@/features/Financing/vocabularies';
import {
  ELEMENT_IDS_FINANCING,
  useCherryPatientApplicationSegmentEvents,
} from '@/features/PaymentPlans/analytics/useCherryPatientApplicationSegmentEvents';
import { CherryIconWithoutName } from '@/features/PaymentPlans/assets/marks';
import { Card } from '@/features/PaymentPlans/cardKit/Card';
import { Button } from '@/features/PaymentPlans/components/Button';
import { CherryFinancingFaq } from '@/features/PaymentPlans/components/CherryFinancingFaq';
import { returnToWalletPaymentPlans, useFindAProvider } from '@/features/PaymentPlans/destinations';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

const ids = testIDs.financingApplication;

export function CherryApprovedStep() {
  const { findAProvider } = useFindAProvider();
  const { veskEventToSegmentEvent } = useCherryPatientApplicationSegmentEvents();

  const backToVesk = () => {
    const id = ELEMENT_IDS_FINANCING.approvedStepReturnToWalletButton;
    veskEventToSegmentEvent({ id }, { text: 'View in Vesk wallet' });
    returnToWalletPaymentPlans();
  };

  return (
    <Step
      testID={ids.applicationApprovedAltStep}
      headline="What's next?"
      paragraphs={[
        "If you already have a Vesk provider who accepts Payment Plans, let them know you've been approved and want to use your balance at checkout.",
        "If you don't already have a provider, you can search for one below.",
      ]}
    >
      <Card>
        <Button onPress={findAProvider}>Find a Provider</Button>
        <Button type="outline" onPress={backToVesk}>
          Back to Vesk
        </Button>
      </Card>
    </Step>
  );
}

export function CherryDeniedStep() {
  return (
    <Step
      testID={ids.applicationDeniedStep}
      overline="We're sorry"
      headline={'We are unable to approve\nyou'}
      paragraphs={[
        'Thank you for applying. Unfortunately, we are unable to approve your application at this time. If your financial situation changes, you can apply again in 30 days.\n\nWe just sent a letter explaining the reasons for our decision, which entitles you to a free copy of your credit report. You can view this letter in your patient portal.',
      ]}
    >
      <Card>
        <Button
          icon={<CherryIconWithoutName />}
          iconAlignment="center"
          onPress={() => navigate('WebViewScreen', { uri: CHERRY_PATIENT_PORTAL_URL })}
        >
          View in Cherry Patient Portal
        </Button>
        <View accessible style={styles.notice}>
          <BodySmallRegular>Taking you to</BodySmallRegular>
          <CherryIconWithoutName fill={veskColors.black} />
          <BodySmallBold>Cherry</BodySmallBold>
        </View>
        <Button type="outline" onPress={returnToWalletPaymentPlans}>
          Back to Vesk
        </Button>
      </Card>
      <CherryFinancingFaq contentfulFaqCodeID={CHERRY_FAQ_CODEIDS.denied} testID={ids.applicationDeniedFaq} />
    </Step>
  );
}

type FrozenStepProps = { onApplyAgain: () => void; onHowToUnfreeze: () => void };

export function CherryFrozenStep({ onApplyAgain, onHowToUnfreeze }: FrozenStepProps) {
  return (
    <Step
      headline="Credit file is frozen"
      paragraphs={[
        'It looks like your credit is frozen, and we can’t approve you yet.\n\nYou can temporarily un-freeze your credit and apply again.',
      ]}
    >
      <Card>
        <Button onPress={onApplyAgain}>Apply Again</Button>
        <Button type="outline" onPress={onHowToUnfreeze}>
          How to Unfreeze Credit
        </Button>
      </Card>
    </Step>
  );
}

export function CherryManualReviewStep() {
  return (
    <Step
      testID={ids.applicationManualReviewStep}
      headline={'We need to manually\nreview your application'}
      paragraphs={[
        "Based on the information entered in the application, we're afraid we are unable to approve your application instantly. We are reviewing your application and you should hear back within 1 business day.",
      ]}
    >
      <Card>
        <Button onPress={returnToWalletPaymentPlans}>Back to Vesk</Button>
      </Card>
      <CherryFinancingFaq
        contentfulFaqCodeID={CHERRY_FAQ_CODEIDS.manualReview}
        testID={ids.applicationManualReviewFaq}
      />
    </Step>
  );
}

export function CherryCompletedStep() {
  return (
    <Step
      headline="Application complete"
      paragraphs={['Your application is complete. Please return to the Vesk Wallet to see your result.']}
    >
      <Card>
        <Button onPress={returnToWalletPaymentPlans}>Return to Vesk Wallet</Button>
      </Card>
    </Step>
  );
}

type StepProps = { overline?: string; headline: string; paragraphs: string[]; children: ReactNode; testID?: string };

function Step({ overline, headline, paragraphs, children, testID }: StepProps) {
  return (
    <ScrollView contentContainerStyle={styles.step} testID={testID}>
      <View style={styles.texts}>
        {overline && <BodySmallRegular style={styles.centred}>{overline}</BodySmallRegular>}
        <HeadlineSmallPrimaryMedium accessibilityRole="header" style={styles.centred}>
          {headline}
        </HeadlineSmallPrimaryMedium>
        {paragraphs.map((paragraph) => (
          <BodyMediumRegular key={paragraph} style={styles.centred}>
            {paragraph}
          </BodyMediumRegular>
        ))}
      </View>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  step: { paddingHorizontal: 16, paddingVertical: 32 },
  texts: { gap: 16, marginBottom: 32 },
  centred: { textAlign: 'center' },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
