/**
 * What a screen can do without while the service behind it is down, by type. Never safety information, nor what else
 * tells where and how something can be used.
 */
const DETAILS = {
  Practice: ['accountNumber', 'advertisingProfile', 'name', 'providerOrganization'],
  ProviderOrganization: ['parent', 'publicProfile'],
  LocationPublicProfile: ['address', 'avatarUrl', 'contactInformation', 'displayName', 'galleryPhotos', 'profileSlug'],
  SearchProvider: ['optInMarketingEvents'],
  PatientPromotion: [
    'code',
    'construct',
    'description',
    'displayName',
    'expiration',
    'externalDiscountCode',
    'imageAltText',
    'imageDisclaimerText',
    'imageURL',
    'name',
    'startAt',
    'summary',
    'terms',
    'type',
    'value',
  ],
  GiftCard: [
    'code',
    'displayName',
    'giftCardLedgerId',
    'imageUrl',
    'redemptionRulesConnection',
    'terms',
    'valueInCents',
  ],
  LoyaltyPoints: ['expirationDate', 'nextTier', 'tierMemberSince'],
  // What has been done is done, whatever else its answer would have told.
  ConsumerConsentCommunicationPreferencesUpdateSuccess: ['consumerPreferences'],
  ConsumerConsentCommunicationPreferencesUpdateUnsubscribeFromAllSuccess: ['consumerPreferences'],
  ConsumerConsentPrivacySettingsLimitSensitiveDataUseSuccess: ['consumerPreferences'],
  ConsumerConsentPrivacySettingsUpdateSuccess: ['consumerPreferences'],
  DirectoryConsultationRequestCreateSuccess: ['consultationRequest'],
  ReferralCreateSuccess: ['referral'],
  UserUpdateEmailAddressSuccess: ['profile'],
  UserUpdatePasswordSuccess: ['profile'],
  UserUpdatePhoneNumberSuccess: ['profile'],
  UserUpdateProfileSuccess: ['profile'],
  UserVerifyPhoneChangeSuccess: ['message'],
};

export const detailFields = Object.entries(DETAILS).flatMap(([type, fields]) =>
  fields.map((field) => `${type}.${field}`),
);
