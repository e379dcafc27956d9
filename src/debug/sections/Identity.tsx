import { SettingsSection } from '@/debug/SettingsSection';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { useReplay } from '@/services/replay/ReplayProvider';

/** Whom events, requests, flags and recordings stand for just now. */
export function Identity() {
  const { anonymousId, veskId, clearConsumerIds } = useConsumerId();
  const { splitIsEnabled, authenticatedSplitIsEnabled, resetFeatureFlags } = useFeatureFlags();
  const analytics = useAnalytics();
  const replay = useReplay();

  // In the order of a logout: the flags of the new visitor wait for the id that analytics draws.
  const resetIdentity = async () => {
    clearConsumerIds();
    resetFeatureFlags();
    await analytics.reset();
    replay.anonymize();
  };

  return (
    <SettingsSection
      title="Identity"
      rows={[
        { title: 'Anonymous Id', details: anonymousId ?? 'None' },
        { title: 'Member Id', details: veskId ?? 'None' },
        { title: 'Flags', value: splitIsEnabled ? 'Ready' : 'Loading' },
        { title: "Member's Flags", value: authenticatedSplitIsEnabled ? 'Ready' : 'None' },
        { title: 'Video Started', action: { title: 'Send', onPress: () => void analytics.track()?.videoStarted() } },
        { title: 'Everything of the Member', action: { title: 'Reset', onPress: () => void resetIdentity() } },
      ]}
    />
  );
}
