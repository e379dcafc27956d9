/**
 * Where members are led and whom they reach: the same in every build, so no setting. All of these are invented. Fill in
 * the real ones once; until then no project for a release is written.
 */
export const publicAddresses = {
  /** The sites of other companies, whose pages the app knows. A local build shows sample pages in their place. */
  maker: 'www.tremacor.example',
  parentCompany: 'www.ostrel.example',
  aubrine: 'www.aubrine.example',
  cherry: 'www.cherry.example',
  cherryPatientPortal: 'patient-portal.cherry.example',
  creditGuide: 'www.credit-guide.example',
  giftCardStore: 'giftcards.vesk.example/store',

  appStore: 'https://apps.apple.com/us/app/vesk/id0000000000',
  googlePlay: 'https://play.google.com/store/apps/details?id=com.vesk',

  /** As members read them, in this form. */
  supportPhone: '(800) 555-0188',
  supportVipPhone: '(800) 555-0177',
  supportEmail: 'support@vesk.example',
  cherrySupportEmail: 'support@cherry.example',
};
