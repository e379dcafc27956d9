import { publicAddresses } from '@/services/config/publicAddresses';
import { settings } from '@/services/config/settings';

const pages = settings.outsidePages;

export const CHERRY_PATIENT_PORTAL_URL = pages.cherryPatientPortal;
export const CHERRY_HELP_CENTER_URL = pages.cherryHelpCenter;
export const CHERRY_LENDING_PARTNERS_URL = pages.cherryLendingPartners;
export const CHERRY_TERMS_OF_SERVICE = pages.cherryTerms;
export const CHERRY_ESIGN_DISCLOSURES = pages.cherryDisclosures;
export const CHERRY_SUPPORT_EMAIL = publicAddresses.cherrySupportEmail;
export const HOW_TO_UNFREEZE_CREDIT_URL = pages.creditFreezeGuide;
