import { createContext, use, type ReactNode } from 'react';

import type { TrackingPlanClient } from './TrackingPlanClient';

export interface AnalyticsIdentifyTraits {
  /** The member id. */
  vesk_id?: string | null;
  vesk_first_name?: string | null;
  vesk_last_name?: string | null;
  vesk_email?: string | null;
  vesk_phone?: string | null;
  /** In upper case, as the programme's API gives it, or "unspecified". */
  vesk_gender?: string | null;
  /** "MM.DD.YYYY" or "unspecified" */
  vesk_birthdate?: string | null;
  vesk_accepted_hipaa?: boolean;
  vesk_accepted_tc?: boolean;
  vesk_accepted_sms?: boolean;
  vesk_accepted_promotions_email?: boolean;
  [trait: string]: unknown;
}

export interface AnalyticsIdentifyOptions {
  skipVeskPhoneAndEmailNormalization?: boolean;
}

export interface AnalyticsContextValue {
  identify: (traits: AnalyticsIdentifyTraits, options?: AnalyticsIdentifyOptions) => void;
  screen: (name: string) => void;
  /** Send an event with `track()?.siteNavigated({ … })`; before analytics has started it is dropped. */
  track: () => TrackingPlanClient | undefined;
  /** At logout: forgets the member and draws a new anonymous id. */
  reset: () => void;
}

export const AnalyticsContext = createContext<AnalyticsContextValue>({
  identify: () => {},
  screen: () => {},
  track: () => undefined,
  reset: () => {},
});

export const useAnalytics = () => use(AnalyticsContext);

export function AnalyticsProvider({ children }: { children: ReactNode }) {
  return children;
}
