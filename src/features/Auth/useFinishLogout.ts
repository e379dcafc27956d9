import { useEffect, useRef } from 'react';

import { atMost } from '@/platform/atMost';
import { identity } from '@/platform/identity';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import type { Session } from '@/services/auth/session';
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

/** Gives what clears everything that is bound to the member. */
export function useFinishLogout(session: Session) {
  const { clearConsumerIds } = useConsumerId();
  const { resetFeatureFlags } = useFeatureFlags();
  const { track, reset: resetAnalytics } = useAnalytics();
  const { anonymize } = useReplay();
  const { setValue } = useAsyncStorageContext();
  const { cachedLoggedOutURL, setCachedLoggedOutURL } = useCachedLoggedOutUrl();
  const waitingLink = useRef<string>(undefined);
  /** The one that still waits for a member whose login the provider has ended. */
  const linkOfEndedLogin = useRef<string>(undefined);
  useEffect(() => {
    waitingLink.current = cachedLoggedOutURL;
  }, [cachedLoggedOutURL]);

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

  async function forgetMember({ keepsFlags = false } = {}) {
    await attempt(() => globalApolloClient.clearStore());
    await attempt(clearConsumerIds);
    if (!keepsFlags) await attempt(resetFeatureFlags);
    await attempt(resetAnalytics);
    await attempt(anonymize);
    await attempt(forgetSearchLocation);
  }

  // It waited for this member's answer to the terms: a gift card's link would give the card to the next one.
  const forgetLink = () => attempt(() => setCachedLoggedOutURL(undefined));

  async function finishLogout() {
    // Whoever didn't log out herself meets her link again when she is back.
    if (session.wasRefused()) linkOfEndedLogin.current = waitingLink.current;
    else await forgetLink();
    const lastRequests = [identity.revokeIdToken, identity.revokeAccessToken, session.logOut].map(attempt);
    await forgetMember();
    await attempt(reportLogout);
    // Last, since the provider's SDK needs what it has stored until both tokens are revoked, and stores what a renewal
    // brings.
    await atMost(REVOCATION_TIMEOUT_MS, Promise.all(lastRequests));
    await attempt(identity.clearTokens);
  }

  return {
    finishLogout,
    forgetMember,
    /** For a login that takes the place of another member's. */
    async forgetOtherMember() {
      // What has come since the other's login ended is the new member's own.
      if (session.getAccessToken() || waitingLink.current === linkOfEndedLogin.current) await forgetLink();
      await forgetMember();
    },
    /** For a login of an earlier start that the provider has ended. */
    async forgetRefusedLogin() {
      session.logOut();
      await attempt(identity.clearTokens);
      await forgetMember();
    },
  };
}
