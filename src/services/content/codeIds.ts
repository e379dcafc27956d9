// The `codeId` by which the content service knows each entry.

export const SettingsGroupCodeID = {
  consumerPrivacyConsentTerms: 'consumerPrivacyConsentTerms',
  consumerEmailSettings: 'consumerEmailSettings',
  consumerPrivacySettings: 'consumerPrivacySettings',
  consumerSmsSettings: 'consumerSmsSettings',
  consumerHIPAA: 'consumerHIPAA',
} as const;

export const LegalPageCodeID = {
  consumerTermsAndConditions: 'consumerTermsAndConditions',
  consumerPrivacyConsentTerms: 'consumerPrivacyConsentTerms',
  consumerHIPAA: 'consumerHIPAA',
  serevoPrescribingInfo: 'serevoPrescribingInfo',
  consumerPointsAndEarning: 'consumerPointsAndEarning',
} as const;

export const CardCollectionsCodeID = { ourBrandsPage: 'ourBrandsPage' } as const;

export const ActionCardsCodeID = { homeScreenActionCardSection: 'homescreen-actioncardSection' } as const;
