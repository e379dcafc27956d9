import { JORDAN, KAY, type ByMember } from './cast';

/** The consents that the programme asks for, by their slugs. */
export const CONSENTS = {
  email: ['emailOffersAndPromotions', 'emailTreatmentTips', 'emailSurveys', 'emailPracticeNews'],
  sms: ['smsOffersAndPromotions', 'smsPointsReminders', 'smsEvents'],
  privacy: ['privacyPersonalizedOffers', 'privacyTargetedAdvertising', 'privacyResearch'],
} as const;

export type ConsentSlug = (typeof CONSENTS)[keyof typeof CONSENTS][number];

/** A consent without an entry is undecided. */
export type Decisions = Partial<Record<ConsentSlug, boolean>>;

const decisions = (): Decisions => ({
  emailOffersAndPromotions: true,
  emailTreatmentTips: true,
  emailSurveys: false,
  smsOffersAndPromotions: false,
  smsPointsReminders: true,
  privacyPersonalizedOffers: true,
  privacyTargetedAdvertising: false,
});

export const seed = (): { consentDecisions: ByMember<Decisions> } => ({
  consentDecisions: { [JORDAN]: decisions(), [KAY]: { ...decisions(), smsOffersAndPromotions: true } },
});
