import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { useAuth } from '@/services/auth/AuthContext';

import { referralEvents, type ReferralEvent } from './referralEvents';

type Events = ReturnType<typeof referralEvents>;
type Callbacks = { [Name in keyof Events]: (...input: Parameters<Events[Name]>) => void };

const { loggedIn, loggedOut } = AnalyticsConstants.userStatus;

/** One callback for each row of `referralEvents`. */
export function useReferAFriendSegmentEvents() {
  const { track } = useAnalytics();
  const { isLoggedIn } = useAuth();

  const rows = Object.entries<(...input: never[]) => ReferralEvent>(referralEvents(isLoggedIn ? loggedIn : loggedOut));
  const callbacks = rows.map(([name, describe]) => [
    name,
    (...input: never[]) => {
      const [method, properties] = describe(...input);
      void track()?.[method](properties);
    },
  ]);
  return Object.fromEntries(callbacks) as Callbacks;
}
