export const BrandCodeID = { serevo: 'serevo', fenwyn: 'fenwyn', velistra: 'velistra' } as const;

export const LegalPageCodeID = {
  consumerTermsAndConditions: 'consumerTermsAndConditions',
  consumerPrivacyConsentTerms: 'consumerPrivacyConsentTerms',
  consumerHIPAA: 'consumerHIPAA',
  consumerPointsAndEarning: 'consumerPointsAndEarning',
  providerTermsAndConditions: 'providerTermsAndConditions',
  providerPointsAndEarning: 'providerPointsAndEarning',
  serevoPrescribingInfo: 'serevoPrescribingInfo',
} as const;

export const SettingsGroupCodeID = {
  consumerEmailSettings: 'consumerEmailSettings',
  consumerPrivacySettings: 'consumerPrivacySettings',
  consumerSmsSettings: 'consumerSmsSettings',
} as const;
