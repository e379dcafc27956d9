import type { ComponentType } from 'react';

import { lazyScreen, type Screen } from '@/components/navigation/lazyScreen';
import { ISIModalScreen } from '@/components/trays/ISIModalScreen';
import { veskColors } from '@/design/theme/veskColors';
import { isIOS } from '@/platform/os';
import type { RootRouteName } from '@/services/navigation/routeParams';
import { testIDs } from '@/shared/testIDs';

import {
  auth,
  authWithBack,
  but,
  contentHeader,
  defaults,
  ground,
  guestGiftCardModal,
  modal,
  modalWithGoBack,
  modalWithLongTitle,
  noHeader,
  plain,
  plainOnColor,
  plainWithTitle,
  profileHeader,
  push,
  pushWithGoBack,
  type OptionSet,
} from './optionSets';

type RouteRow = { name: RootRouteName; options: OptionSet } & (
  | {
      /** Gives the screen when the route first opens. */
      load: () => Promise<ComponentType<any>>;
    }
  | {
      /** A screen so small that it need not be loaded. */
      component: Screen;
    }
);

const backButtons = testIDs.contentful;

const PRIVACY_TITLE = 'Privacy Notice and Sensitive \n Personal Information \n Consent Terms';

/** Neither a close button nor a swipe leads out of a page that waits for an answer. */
const mustBeAnswered = { gestureEnabled: false, headerRight: () => null };

// The test stands in the code that the bundler reads, so that no production bundle holds the developer tools.
const developerRoutes: RouteRow[] =
  process.env.EXPO_PUBLIC_ENV === 'production'
    ? []
    : [
        {
          name: 'DebugNavigator',
          load: async () => (await import('@/debug/DebugNavigator')).DebugNavigator,
          options: defaults,
        },
      ];

const rows: RouteRow[] = [
  {
    name: 'GetStartedScreen',
    load: async () => (await import('@/features/Auth/GetStartedScreen')).GetStartedScreen,
    options: ground,
  },
  {
    name: 'RegisterPhoneNumberScreen',
    load: async () =>
      (await import('@/features/Auth/registration/RegisterPhoneNumberScreen')).RegisterPhoneNumberScreen,
    options: auth,
  },
  {
    name: 'LoginPhoneNumberPasswordScreen',
    load: async () => (await import('@/features/Auth/LoginPhoneNumberPasswordScreen')).LoginPhoneNumberPasswordScreen,
    options: auth,
  },
  {
    name: 'BiometricsSetupScreen',
    load: async () => (await import('@/features/Auth/BiometricsSetupScreen')).BiometricsSetupScreen,
    options: defaults,
  },
  {
    name: 'RegisterConfirmCodeScreen',
    load: async () =>
      (await import('@/features/Auth/registration/RegisterConfirmCodeScreen')).RegisterConfirmCodeScreen,
    options: auth,
  },
  {
    name: 'ReferredOfferAssignmentScreen',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/ReferredOfferAssignmentScreen')).ReferredOfferAssignmentScreen,
    options: but(defaults, { gestureEnabled: false }),
  },
  {
    name: 'ReferralOfferAvailabilityCheckScreen',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/ReferralOfferAvailabilityCheckScreen'))
        .ReferralOfferAvailabilityCheckScreen,
    options: but(defaults, { gestureEnabled: false }),
  },
  {
    name: 'RegistrationScreen',
    load: async () => (await import('@/features/Auth/registration/RegistrationScreen')).RegistrationScreen,
    options: auth,
  },
  {
    name: 'RegistrationHIPAADisclosureScreen',
    load: async () =>
      (await import('@/features/Auth/registration/RegistrationHIPAADisclosureScreen'))
        .RegistrationHIPAADisclosureScreen,
    options: plain,
  },
  {
    name: 'HIPAAWarningScreen',
    load: async () => (await import('@/features/Auth/registration/HIPAAWarningScreen')).HIPAAWarningScreen,
    options: but(push({ variant: 'alternate', headerShown: false }), { gestureEnabled: false }),
  },
  {
    name: 'ForgotPasswordScreen',
    load: async () => (await import('@/features/Auth/links/ForgotPasswordScreen')).ForgotPasswordScreen,
    options: auth,
  },
  {
    name: 'ForgotPasswordConfirmationScreen',
    load: async () =>
      (await import('@/features/Auth/links/ForgotPasswordConfirmationScreen')).ForgotPasswordConfirmationScreen,
    options: authWithBack,
  },
  {
    name: 'ForgotPasswordV2Screen',
    load: async () => (await import('@/features/Auth/recovery/ForgotPasswordV2Screen')).ForgotPasswordV2Screen,
    options: auth,
  },
  {
    name: 'ForgotPasswordConfirmCodeScreen',
    load: async () =>
      (await import('@/features/Auth/recovery/ForgotPasswordConfirmCodeScreen')).ForgotPasswordConfirmCodeScreen,
    options: auth,
  },
  {
    name: 'CreateNewPasswordScreen',
    load: async () => (await import('@/features/Auth/recovery/CreateNewPasswordScreen')).CreateNewPasswordScreen,
    options: authWithBack,
  },
  {
    name: 'CreateNewPasswordConfirmationScreen',
    load: async () =>
      (await import('@/features/Auth/recovery/CreateNewPasswordConfirmationScreen'))
        .CreateNewPasswordConfirmationScreen,
    options: auth,
  },
  {
    name: 'AppTabsNavigator',
    load: async () => (await import('./AppTabsNavigator')).AppTabsNavigator,
    options: ground,
  },
  {
    name: 'SuccessScreen',
    load: async () => (await import('@/features/Settings/contactInfo/SuccessScreen')).SuccessScreen,
    options: plain,
  },
  {
    name: 'TreatmentGuideScreen',
    load: async () =>
      (await import('@/features/TreatmentGuides/content/ContentfulTreatmentGuideScreen'))
        .ContentfulTreatmentGuideScreen,
    options: contentHeader('Treatment Guide', ' ', backButtons.treatmentGuideHeaderBackButton),
  },
  {
    name: 'OurBrandsScreen',
    load: async () => (await import('@/features/Discover/ourBrands/OurBrandsScreen')).OurBrandsScreen,
    options: contentHeader('Our Brands', 'Home', backButtons.ourBrandsHeaderBackButton),
  },
  {
    name: 'DiscoverScreen',
    load: async () => (await import('@/features/Discover/DiscoverScreen')).DiscoverScreen,
    options: contentHeader('Discover', 'Home', backButtons.discoverHeaderBackButton),
  },
  {
    name: 'OfferDetailScreen',
    load: async () => (await import('@/features/Offers/detail/OfferDetailScreen')).OfferDetailScreen,
    options: push({ title: 'OFFER', variant: 'alternate' }),
  },
  {
    name: 'ProviderDetailScreen',
    load: async () => (await import('@/features/Provider/ProviderDetailScreen')).ProviderDetailScreen,
    options: noHeader,
  },
  {
    name: 'ProviderImageCarouselScreen',
    load: async () =>
      (await import('@/features/Provider/gallery/ProviderImageCarouselScreen')).ProviderImageCarouselScreen,
    options: noHeader,
  },
  {
    name: 'RequestFormScreen',
    load: async () => (await import('@/features/Provider/consultation/RequestFormScreen')).RequestFormScreen,
    options: push(),
  },
  {
    name: 'UpdateEmailAddressScreen',
    load: async () => (await import('@/features/Settings/contactInfo/UpdateContactScreen')).UpdateEmailAddressScreen,
    options: plain,
  },
  {
    name: 'ProfileSuccessScreen',
    load: async () => (await import('@/features/Settings/contactInfo/SuccessScreen')).SuccessScreen,
    options: modalWithGoBack(),
  },
  {
    name: 'UpdatePhoneNumberScreen',
    load: async () => (await import('@/features/Settings/contactInfo/UpdateContactScreen')).UpdatePhoneNumberScreen,
    options: pushWithGoBack,
  },
  {
    name: 'ChangePasswordScreen',
    load: async () => (await import('@/features/Settings/password/ChangePasswordScreen')).ChangePasswordScreen,
    options: profileHeader('Change Password', 'Settings'),
  },
  {
    name: 'SettingsSuccessScreen',
    load: async () => (await import('@/features/Settings/contactInfo/SuccessScreen')).SuccessScreen,
    options: modalWithGoBack(),
  },
  {
    name: 'QrScannerScreen',
    load: async () => (await import('@/features/CheckIn/scanner/QrScannerScreen')).QrScannerScreen,
    options: noHeader,
  },
  {
    name: 'NoCameraPermissionScreen',
    load: async () => (await import('@/features/CheckIn/scanner/NoCameraPermissionScreen')).NoCameraPermissionScreen,
    options: pushWithGoBack,
  },
  {
    name: 'AddGiftCardScreen',
    load: async () => (await import('@/features/GiftCards/older/AddGiftCardScreen')).AddGiftCardScreen,
    options: guestGiftCardModal,
  },
  {
    name: 'ShareGiftCardScreen',
    load: async () => (await import('@/features/GiftCards/older/ShareGiftCardScreen')).ShareGiftCardScreen,
    options: modal({ variant: 'alternate', customTitle: null }),
  },
  {
    name: 'PrivacyConsentScreen',
    load: async () => (await import('@/features/Settings/consents/PrivacyConsentScreen')).PrivacyConsentScreen,
    options: (context, props) => {
      const { registration } = (props.route.params ?? {}) as { registration?: boolean };
      const wayOut = registration ? { gestureEnabled: isIOS } : mustBeAnswered;
      return modalWithLongTitle(PRIVACY_TITLE, wayOut)(context, props);
    },
  },
  {
    name: 'HIPAAConsentScreen',
    load: async () => (await import('@/features/Settings/consents/HIPAAConsentScreen')).HIPAAConsentScreen,
    options: modal({ title: 'HIPAA Authorization', ...mustBeAnswered }),
  },
  {
    name: 'SubmitShareGiftCardScreen',
    load: async () => (await import('@/features/GiftCards/older/SubmitShareGiftCardScreen')).SubmitShareGiftCardScreen,
    options: modalWithGoBack({ variant: 'alternate', customTitle: null }),
  },
  {
    name: 'GiftCardTermsAndConditionsScreen',
    load: async () =>
      (await import('@/features/GiftCards/GiftCardTermsAndConditionsScreen')).GiftCardTermsAndConditionsScreen,
    options: modal({ title: 'Terms and conditions', gestureEnabled: false }),
  },
  {
    name: 'KestrinFeaturesScreen',
    load: async () => (await import('@/features/Wallet/kestrin/KestrinFeaturesScreen')).KestrinFeaturesScreen,
    options: modal({ variant: 'alternate' }),
  },
  {
    name: 'CheckInNavigator',
    load: async () => (await import('@/features/CheckIn/CheckInNavigator')).CheckInNavigator,
    options: but(modal({ variant: 'alternate' }), {
      headerShown: false,
      gestureEnabled: false,
      presentation: 'transparentModal',
    }),
  },
  {
    name: 'ResetPasswordScreen',
    load: async () => (await import('@/features/Auth/links/ResetPasswordScreen')).ResetPasswordScreen,
    options: but(plain, { headerLeft: () => null }),
  },
  {
    name: 'ResetPasswordConfirmationScreen',
    load: async () =>
      (await import('@/features/Auth/links/ResetPasswordConfirmationScreen')).ResetPasswordConfirmationScreen,
    options: plain,
  },
  {
    name: 'VerifyPhoneChangeScreen',
    load: async () => (await import('@/features/Auth/links/VerifyPhoneChangeScreen')).VerifyPhoneChangeScreen,
    options: but(noHeader, { gestureEnabled: false }),
  },
  ...developerRoutes,
  {
    name: 'TermsAndConditionsScreen',
    load: async () => (await import('@/features/Settings/TermsAndConditionsScreen')).TermsAndConditionsScreen,
    options: modal({ customTitle: null }),
  },
  {
    name: 'PersonalInfoScreen',
    load: async () => (await import('@/features/Settings/personalInfo/PersonalInfoScreen')).PersonalInfoScreen,
    options: profileHeader('Personal Info', 'Profile'),
  },
  {
    name: 'KestrinTrackerScreen',
    load: async () => (await import('@/features/Wallet/kestrin/KestrinTrackerScreen')).KestrinTrackerScreen,
    options: but(plain, { headerShown: false }),
  },
  {
    name: 'ContactInfoScreen',
    load: async () => (await import('@/features/Settings/contactInfo/ContactInfoScreen')).ContactInfoScreen,
    options: profileHeader('Contact Info', 'Profile'),
  },
  {
    name: 'PasswordVerificationScreen',
    load: async () =>
      (await import('@/features/Auth/loginPreferences/PasswordVerificationScreen')).PasswordVerificationScreen,
    options: plain,
  },
  {
    name: 'SettingsScreen',
    load: async () => (await import('@/features/Settings/centre/SettingsScreen')).SettingsScreen,
    options: plain,
  },
  {
    name: 'CommunicationPreferencesScreen',
    load: async () =>
      (await import('@/features/Settings/centre/CommunicationPreferencesScreen'))
        .CommunicationPreferencesScreenDEPRECATED,
    options: plainOnColor('Settings', veskColors.bisque),
  },
  {
    name: 'ConsumerConsentCenterScreen',
    load: async () =>
      (await import('@/features/Settings/centre/ConsumerConsentCenterScreen')).ConsumerConsentCenterScreen,
    options: profileHeader('Settings', 'Profile'),
  },
  {
    name: 'SMSPreferencesScreen',
    load: async () => (await import('@/features/Settings/preferences/PreferencesScreen')).SMSPreferencesScreen,
    options: profileHeader('SMS Preferences', 'Settings'),
  },
  {
    name: 'EmailPreferencesScreen',
    load: async () => (await import('@/features/Settings/preferences/PreferencesScreen')).EmailPreferencesScreen,
    options: profileHeader('Email Preferences', 'Settings'),
  },
  {
    name: 'LoginPreferencesScreen',
    load: async () => (await import('@/features/Auth/loginPreferences/LoginPreferencesScreen')).LoginPreferencesScreen,
    options: profileHeader('Login Preferences', 'Settings'),
  },
  {
    name: 'PrivacyPreferencesScreen',
    load: async () => (await import('@/features/Settings/preferences/PreferencesScreen')).PrivacyPreferencesScreen,
    options: profileHeader('Your Privacy Choices', 'Settings'),
  },
  {
    name: 'DeleteAccountScreen',
    load: async () => (await import('@/features/Settings/help/DeleteAccountScreen')).DeleteAccountScreen,
    options: plain,
  },
  {
    name: 'HelpScreen',
    load: async () => (await import('@/features/Settings/help/HelpScreen')).HelpScreen,
    options: profileHeader('Help', 'Profile'),
  },
  {
    name: 'LegalScreen',
    load: async () => (await import('@/features/Settings/LegalScreen')).LegalScreen,
    options: profileHeader('Legal', 'Profile'),
  },
  {
    name: 'WebViewScreen',
    load: async () => (await import('@/components/webPage/WebViewScreen')).WebViewScreen,
    options: modal({ customTitle: null }),
  },
  {
    name: 'PdfViewScreen',
    load: async () => (await import('@/components/webPage/PdfViewScreen')).PdfViewScreen,
    options: modal({ customTitle: null }),
  },
  {
    name: 'ProductIsiScreen',
    load: async () => (await import('@/features/Settings/ProductIsiScreen')).ProductIsiScreen,
    options: push(),
  },
  {
    name: 'ArticleScreen',
    load: async () => (await import('@/features/Discover/article/ArticleScreen')).ArticleScreen,
    options: contentHeader('Article', '  ', backButtons.articleHeaderBackButton),
  },
  {
    name: 'AubrineOfferNavigator',
    load: async () => (await import('@/features/Offers/AubrineOfferNavigator')).AubrineOfferNavigator,
    options: but(modal({ variant: 'alternate' }), { headerShown: false, presentation: 'transparentModal' }),
  },
  {
    name: 'IsiModalScreen',
    // The blank page of a screen that still loads would hide the page below the tray.
    component: ISIModalScreen,
    // iOS itself leaves the page below in view, and lets the member pull the tray down.
    options: but(modal(), { headerShown: false, presentation: isIOS ? 'modal' : 'transparentModal' }),
  },
  {
    name: 'HistoryItemDetailsScreen',
    load: async () => (await import('@/features/Wallet/details/detailsScreens')).HistoryItemDetailsScreen,
    options: modal(),
  },
  {
    name: 'ReferralLimitWarningScreen',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/ReferralLimitWarningScreen')).ReferralLimitWarningScreen,
    options: push(),
  },
  {
    name: 'OfferPresentationTreatmentGuideScreen',
    load: async () =>
      (await import('@/features/TreatmentGuides/programme/OfferPresentationTreatmentGuideScreen'))
        .OfferPresentationTreatmentGuideScreen,
    options: modal({ title: 'Treatment Guide' }),
  },
  {
    name: 'ReferAFriendNavigator',
    load: async () => (await import('@/features/ReferAFriend/ReferAFriendNavigator')).ReferAFriendNavigator,
    options: defaults,
  },
  {
    name: 'ReferralProgramDetailsScreen',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/ReferralProgramDetailsScreen')).ReferralProgramDetailsScreen,
    options: push(),
  },
  {
    name: 'FriendlyReferralCodeInputScreen',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/FriendlyReferralCodeInputScreen'))
        .FriendlyReferralCodeInputScreen,
    options: plain,
  },
  {
    name: 'ReferralTermsandConditionsScreenLoggedOut',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/ReferredTermsAndConditionsScreen'))
        .ReferredTermsAndConditionsScreen,
    options: plainWithTitle('Terms and Conditions'),
  },
  {
    name: 'ReferralTermsandConditionsModalLoggedOut',
    load: async () =>
      (await import('@/features/ReferAFriend/referred/ReferredTermsAndConditionsScreen'))
        .ReferredTermsAndConditionsScreen,
    options: modal({ title: 'Terms and Conditions' }),
  },
  {
    name: 'TreatmentHistoryScreen',
    load: async () => (await import('@/features/Wallet/history/TreatmentHistoryScreen')).TreatmentHistoryScreen,
    options: profileHeader('Treatment History', 'Profile'),
  },
  {
    name: 'CherryFinancingApplicationScreen',
    load: async () =>
      (await import('@/features/PaymentPlans/application/CherryFinancingApplicationScreen'))
        .CherryFinancingApplicationScreen,
    options: modal({ headerShown: false, gestureEnabled: false }),
  },
  {
    name: 'CherryFinancingRefreshApplicationScreen',
    load: async () =>
      (await import('@/features/PaymentPlans/refresh/CherryFinancingRefreshScreen')).CherryFinancingRefreshScreen,
    options: modal({ headerShown: false, gestureEnabled: false }),
  },
  {
    name: 'CherryFinancingPaymentEstimatorScreen',
    load: async () =>
      (await import('@/features/PaymentPlans/estimator/CherryFinancingPaymentEstimatorScreen'))
        .CherryFinancingPaymentEstimatorScreen,
    options: modal({ headerShown: false }),
  },
  {
    name: 'TreatmentHistoryItemDetailsScreen',
    load: async () => (await import('@/features/Wallet/details/detailsScreens')).TreatmentHistoryItemDetailsScreen,
    options: but(modal(), { headerShown: false }),
  },
  {
    name: 'PointActivitiesListItemDetailsScreen',
    load: async () => (await import('@/features/Wallet/details/detailsScreens')).PointActivitiesListItemDetailsScreen,
    options: but(modal(), { headerShown: false }),
  },
  {
    name: 'PaymentPlansLandingPage',
    load: async () => (await import('@/features/PaymentPlans/PaymentPlansLandingRoute')).PaymentPlansLandingRoute,
    options: but(plain, { headerShown: false }),
  },
];

type RootRoute = { name: RootRouteName; options: OptionSet; component: Screen };

export const routes: RootRoute[] = rows.map((row) => ({
  name: row.name,
  options: row.options,
  component: 'load' in row ? lazyScreen(row.load) : row.component,
}));

/** Loads a screen's module while something else is still shown. */
export function preloadRoute(name: RootRouteName) {
  routes.find((route) => route.name === name)?.component.preload?.();
}
