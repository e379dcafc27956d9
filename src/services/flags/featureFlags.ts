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
  /** A check-in tries again by itself. On for all, `CheckIn/older` can go. */
  vantro_migration_mobile: off(),
  /** Holds old versions of the app behind "Update Required!". Always needed. */
  [MANDATORY_UPDATE_KEY]: off(),
  /** The wallet asks holders of offers to allow notifications. */
  primer_notifications_mobile: off(),
  /** The plans' start page comes from the editors. On for all, `landing/PaymentPlansLandingPage` can go. */
  payment_plans_contentful_mobile: off(),
  /** Gift cards are added, sent and removed in trays. On for all, `GiftCards/older` can go, but for its `RemoveTrayContent`. */
  consumer_giftCardUIFlowEnhancements_mobile: off(),
  /** Makes the versions that it lists take an update over the air. Always needed. */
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
  /** The search marks practices that take part in the campaign month. */
  provider_directory_zeph_month_mobile: off(),
  /** Articles offer the telehealth practices that it lists. */
  consumer_telehealthProviders_mobile: off({ providers: [] }),
  /** Fact sheets and tiles close with their products' footnotes. */
  contentful_productFactSheets_mobile: off(),
  /** A card that ends within 30 days is marked. */
  consumer_showDaysUntilDate_mobile: off(),
  /** Histories name treated areas and leave samples out. On for all, the queries without them can go. */
  consumer_transactionSamplesAndTreatmentAreas_mobile: off(),
  /** Places are looked up at the place service. On for all, `SearchLocationListScreen` can go. */
  consumer_google_places_mobile: off(),
  /** The points page shows what the points are worth, not a sentence. */
  consumer_showProgressTracker_mobile: off(),
  /** Offers have the newer pictures. On for all, the older ones can go. */
  consumer_offer_card_image_mobile: off(),
};

/** Every flag of the app with its value until the flag service has answered. */
export const FeatureFlagsSupportedSplits = { ...anonymousFlags, ...testFlags, ...knownFlags };

export type FeatureFlagName = keyof typeof FeatureFlagsSupportedSplits;
export type FeatureFlags = Record<FeatureFlagName, FeatureFlagValue>;

/** What the flag service may decide by, beside the visitor's id. */
export type TargetingAttributes = Record<string, string>;
