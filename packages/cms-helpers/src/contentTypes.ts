import { contentTypeOf, type Linked } from '@/services/content/contentEntry';

const is = (contentType: string) => (entry?: Linked<unknown>) => contentTypeOf(entry) === contentType;

export const isArticlePageContentType = is('articlePage');
export const isButton = is('ctaButton');
export const isButtonWithIconContentType = is('buttonWithIcon');
export const isElementSweepstakesForm = is('elementSweepstakesForm');
export const isFindASpecialistContentType = is('elementFindASpecialist');
export const isOfferCtaButtonContentType = is('offerCTAButton');
export const isOfferLandingPageContentType = is('composeOptInOfferLandingPage');
export const isProviderSearchLandingPageContentType = is('providerSearchLandingPage');
export const isRegistrationCtaContentType = is('elementRegistrationCTA');
