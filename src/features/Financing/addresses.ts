import { settings } from '@/services/config/settings';

const { cherry, cherryPatientPortal, cherrySupportEmail, creditGuide } = settings.outsidePages;

export const CHERRY_PATIENT_PORTAL_URL = `${cherryPatientPortal}/`;
export const CHERRY_HELP_CENTER_URL = `${cherry}/help-center/`;
export const CHERRY_LENDING_PARTNERS_URL = `${cherry}/lending-partners/`;
export const CHERRY_TERMS_OF_SERVICE = `${cherry}/terms/`;
export const CHERRY_ESIGN_DISCLOSURES = `${cherry}/e-sign-disclosure/`;
export const CHERRY_SUPPORT_EMAIL = cherrySupportEmail;
export const HOW_TO_UNFREEZE_CREDIT_URL = `${creditGuide}/id-theft/i/lift-credit-freeze`;
