export type FeatureFlagConfig = {
  /** Lowest app version for which the flag may be on. */
  versionAvailable?: string;
  /** `settings_mandatoryVersion_mobile`: app versions below it must update. */
  versionRequired?: string;
  /** `forced_ota_update_mobile`: the app versions that must take an over-the-air update. */
  applicableVersions?: string[];
  /** `consumer_telehealthProviders_mobile` */
  providers?: { name: string; link: string; logo: string }[];
  [key: string]: unknown;
};

/**
 * A flag that is on without `versionAvailable` reads as plain `false`. It is typed so that
 * `flags.some_flag.enabled` can be read without asking first.
 */
export type FeatureFlagValue =
  { enabled: boolean; config?: FeatureFlagConfig | null } | (false & { enabled?: undefined; config?: undefined });

function off(config?: FeatureFlagConfig): FeatureFlagValue {
  return { enabled: false, config: { versionAvailable: '100.0.0', ...config } };
}

export const MANDATORY_UPDATE_KEY = 'settings_mandatoryVersion_mobile';

/** Evaluated for the anonymous visitor. */
export const anonymousFlags = {
  vantro_migration_mobile: off(),
  [MANDATORY_UPDATE_KEY]: off(),
  primer_notifications_mobile: off(),
  payment_plans_contentful_mobile: off(),
  consumer_giftCardUIFlowEnhancements_mobile: off(),
  forced_ota_update_mobile: off({ applicableVersions: [] }),
};

/** Listed with the others, never evaluated. */
const testFlags = {
  feature_flag_on_with_version: off(),
  feature_flag_on_with_later_version: off(),
  feature_flag_on_without_version: off(),
  feature_flag_off: off(),
};

/** Evaluated for the known member; off until the member id is known. */
export const knownFlags = {
  provider_directory_zeph_month_mobile: off(),
  consumer_telehealthProviders_mobile: off({ providers: [] }),
  contentful_productFactSheets_mobile: off(),
  consumer_showDaysUntilDate_mobile: off(),
  consumer_transactionSamplesAndTreatmentAreas_mobile: off(),
  consumer_google_places_mobile: off(),
  consumer_showProgressTracker_mobile: off(),
  consumer_offer_card_image_mobile: off(),
};

/** Every flag of the app with its value until the flag service has answered. */
export const FeatureFlagsSupportedSplits = { ...anonymousFlags, ...testFlags, ...knownFlags };

export type FeatureFlagName = keyof typeof FeatureFlagsSupportedSplits;
export type FeatureFlags = Record<FeatureFlagName, FeatureFlagValue>;

/** What the flag service may decide by, beside the visitor's id. */
export type TargetingAttributes = Record<string, string>;
