import { programmeOrigin, settings } from './settings';

const { maker, parentCompany, socialNetwork, contentPreview } = settings.outsidePages;
const pictures = settings.pictures.mediaHost;

/** Pages of the programme's maker and documents about its products. */
export const TREMACOR_URLS = {
  ostrelPrivacyPolicy: `${parentCompany}/privacy/data-subject-requests?lang=en`,
  veskSupport: `${programmeOrigin('support', 'production')}`,
  privacyAndTerms: `${maker}/privacy-and-terms`,
  termsOfUse: `${parentCompany}/terms-of-use`,
  californiaPrivacyPolicy: `${maker}/california-privacy`,
  unitedStatesPrivacyPolicy: `${parentCompany}/privacy/us`,
  prescribingUrl: `${maker}/documents/serevo-prescribing-information.pdf`,
  medicationUrl: `${maker}/documents/serevo-medication-guide.pdf`,
  placeholderImageUrl: `${pictures}/placeholder-promotion.png`,
  troubleshooting: `${programmeOrigin('support', 'production')}/troubleshooting`,
  financing: `${contentPreview}/financing`,
};

export const OSTREL_URLS = {
  cookiesAndTracking: `${parentCompany}/privacy/cookies-and-tracking`,
  dataSubjectRightsRequestForm: `${parentCompany}/privacy/data-subject-rights-request`,
  mobileTermsAndConditions: `${parentCompany}/mobile-terms`,
  privacyPolicy: `${parentCompany}/privacy/us`,
  termsOfUse: `${parentCompany}/terms-of-use`,
  consumerDataHealthPrivacy: `${parentCompany}/privacy/consumer-health-data`,
};

export const VESK_URLS = {
  termsAndConditions: `${programmeOrigin('www', 'production')}/terms-and-conditions`,
  instagram: `${socialNetwork}/vesk`,
};

/** Paths on the programme's web site, to be joined to `webUrl`. */
export const VESK_URL_PATHS = {
  globalIsi: '/global-isi',
  termsAndConditions: '/terms-and-conditions',
  pointsAndEarning: '/points-and-earning',
  howVeskWorks: '/how-vesk-works',
  about: '/about',
  printHipaa: '/legal/print-hipaa',
  helpfulLinks: '/article/kestrin-benefits',
  walletPaymentPlans: '/account/wallet?tab=payment-plans',
  serevoTreatmentGuide: '/treatment-guide/serevo?isi=open#isi',
  aubrineTreatmentGuide: '/treatment-guide/aubrine?isi=open#isi',
  financingApplication: '/financing/application',
};

export const VESK_URL_FRAGMENTS = { faq: 'faq' };

export const VESK_SUPPORT = { ...settings.support, hours: 'Monday - Friday, 8AM - 6PM CT.' };
