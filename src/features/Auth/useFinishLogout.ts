import { identity } from '@/platform/identity';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { globalApolloClient } from '@/services/graphql/createApolloClient';
import { useCachedLoggedOutUrl } from '@/services/linking/CachedLoggedOutUrlProvider';
import { logError } from '@/services/logging/log';
import { useReplay } from '@/services/replay/ReplayProvider';
import { useAsyncStorageContext } from '@/services/storedValues/AsyncStorageProvider';
import { SEARCH_FILTER_LOCATION } from '@/services/storedValues/keys';
import { removeStoredValue } from '@/services/storedValues/storedValues';

/** The member is out by then, and only the next login waits for it. */
const REVOCATION_TIMEOUT_MS = 5000;

/** One failure must not keep the member's data on the phone: the other steps still run. */
async function attempt(step: () => unknown) {
  try {
    await step();
  } catch (error) {
    logError(error, { tags: { component: 'AuthProvider', action: 'startLogout' } });
  }
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Gives what clears everything that is bound to the member, in this order. */
export function useFinishLogout(forgetAccessToken: () => void) {
  const { clearConsumerIds } = useConsumerId();
  const { resetFeatureFlags } = useFeatureFlags();
  const { track, reset: resetAnalytics } = useAnalytics();
  const { anonymize } = useReplay();
  const { setValue } = useAsyncStorageContext();
  const { setCachedLoggedOutURL } = useCachedLoggedOutUrl();

  // It tells where the member lives.
  const forgetSearchLocation = () => {
    setValue(SEARCH_FILTER_LOCATION, null);
    return removeStoredValue(SEARCH_FILTER_LOCATION);
  };

  const reportLogout = () =>
    track()?.logoutSucceeded({
      event: {
        action: AnalyticsConstants.actionSource,
        activator: AnalyticsActivators.logout,
        explainer: AnalyticsExplainers.logout,
        invoked_by: AnalyticsConstants.invokedBy,
        user_type: AnalyticsConstants.userType,
      },
      logout_type: 'consumer mobile app',
    });

  return async () => {
    // It waited for this member's answer to the terms: a gift card's link would give the card to the next one.
    await attempt(() => setCachedLoggedOutURL(undefined));
    const revocations = [attempt(identity.revokeIdToken), attempt(identity.revokeAccessToken)];
    await attempt(forgetAccessToken);
    await attempt(() => globalApolloClient.clearStore());
    await attempt(clearConsumerIds);
    await attempt(resetFeatureFlags);
    await attempt(resetAnalytics);
    await attempt(anonymize);
    await attempt(reportLogout);
    await attempt(forgetSearchLocation);
    // Last, since the provider's SDK needs what it has stored until both tokens are revoked.
    await Promise.race([Promise.all(revocations), wait(REVOCATION_TIMEOUT_MS)]);
    await attempt(identity.clearTokens);
  };
}
