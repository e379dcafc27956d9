import { CONSENTS, type ConsentSlug } from '../preferences';
import { linkTo, richText, type Entry } from './entry';

type RowId = ConsentSlug | 'privacyLimitSensitiveInformation' | 'privacyDeleteMyData';

const ROWS: Record<RowId, [title: string, description: string]> = {
  emailOffersAndPromotions: ['Offers and promotions', 'Member savings, double point events and gift card sales.'],
  emailTreatmentTips: ['Treatment tips', 'Guides, expert answers and news about Vesk brands.'],
  emailSurveys: ['Surveys', 'An occasional invitation to tell us how we are doing.'],
  emailPracticeNews: ['News from your practices', 'Events and offers at practices that you have visited.'],
  smsOffersAndPromotions: [
    'Offers and promotions',
    'Up to four texts a month. Message and data rates may apply. Reply STOP to cancel.',
  ],
  smsPointsReminders: ['Points and offer reminders', 'A heads-up before your points or offers expire.'],
  smsEvents: ['Events near you', 'Invitations to member events in your area.'],
  privacyPersonalizedOffers: [
    'Personalized offers',
    'Use my treatment history to choose the offers and articles that I see.',
  ],
  privacyTargetedAdvertising: [
    'Targeted advertising',
    'Share my information with advertising partners to show me Vesk ads on other sites and apps.',
  ],
  privacyResearch: ['Research and analytics', 'Use my information to study and improve products and services.'],
  privacyLimitSensitiveInformation: [
    'Sensitive personal information',
    'Ask us to use your sensitive information only as needed to run your membership. This turns off every choice above.',
  ],
  privacyDeleteMyData: [
    'Access or delete my data',
    'You can ask for a copy of your personal information, or ask us to correct or delete it.',
  ],
};

const PRIVACY_INTRODUCTION = `Your information is yours. Here you decide how Vesk may use it beyond running your membership, and you can change your mind at any time.

Depending on where you live, the law gives you the right to opt out of targeted advertising and to limit the use of sensitive personal information, such as the treatments that you have received.

Your choices never affect your points, your offers or your tier. They apply to your account on every device, and can take up to 15 business days to reach our partners.`;

const group = (codeId: string, rows: readonly RowId[], description?: string): Entry => ({
  id: `settings-${codeId}`,
  contentType: 'blockSettingsGroup',
  fields: {
    codeId,
    settings: rows.map((row) => linkTo(`setting-${row}`)),
    ...(description && { description: richText(description) }),
  },
});

export const entries = (): Entry[] => [
  group('consumerEmailSettings', CONSENTS.email),
  group('consumerSmsSettings', CONSENTS.sms),
  group(
    'consumerPrivacySettings',
    [...CONSENTS.privacy, 'privacyLimitSensitiveInformation', 'privacyDeleteMyData'],
    PRIVACY_INTRODUCTION,
  ),
  ...Object.entries(ROWS).map(([codeId, [title, description]]) => ({
    id: `setting-${codeId}`,
    contentType: 'elementSetting',
    fields: { codeId, title, description: richText(description) },
  })),
];
