import { useIsFocused } from '@react-navigation/native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsExplainers,
  AnalyticsVantroEvents,
} from '@/services/analytics/vocabulary';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useWhen } from '@/shared/hooks/useWhen';
import { testIDs } from '@/shared/testIDs';

const ids = testIDs.vantro.checkInOffer;

function useViewedOnFocus(activator: string, explainer: string) {
  const isFocused = useIsFocused();
  const { track } = useAnalytics();
  const { veskId } = useConsumerId();

  useWhen(isFocused, () => {
    track()?.contentViewed({
      tactic_summary: AnalyticsVantroEvents.offer_activation,
      event: eventLabels({ activator, explainer, user_status: AnalyticsConstants.userStatus.loggedIn }),
      content: { content_campaign: 'vantro', content_type: AnalyticsConstants.contentType.button },
      consumer: { vesk_id: veskId },
    });
  });
}

type ButtonProps = { title: string; onPress: () => void };

export function PrimaryButton(button: ButtonProps) {
  useViewedOnFocus(AnalyticsActivators.vantro.walletButton, AnalyticsExplainers.vantro.primaryButton);
  return <ContainedButton {...button} variant="alternate" style={{ marginBottom: 12 }} testID={ids.primaryButton} />;
}

export function SecondaryButton(button: ButtonProps) {
  useViewedOnFocus(AnalyticsActivators.vantro.patientFinancingButton, AnalyticsExplainers.vantro.secondaryButton);
  return <ContainedButton {...button} type="outline" variant="alternate" testID={ids.secondaryButton} />;
}
