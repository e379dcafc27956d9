import { DEMO_PROMOTION_ID } from './promotions';

export type Member = {
  id: string;
  profileId: string;
  internalId: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  /** Ten digits. */
  phoneNumber: string;
  pendingPhoneNumber: string | null;
  password: string;
  /** The identity provider's groups; practices and administrators have logins there too. */
  groups?: string[];
  gender: string | null;
  birthDate: string | null;
  zipCode: string | null;
  hipaaAcceptedAt: string | null;
  privacyTermsAcceptedAt: string | null;
  loyalty: { id: string; memberSince: string; availablePoints: number };
  /** The offers that the member holds. */
  promotions: { promotionId: string; redeemedAt: string | null }[];
  communicationPreferences: Record<`optIn${'Marketing' | 'Earning'}${'Email' | 'Push' | 'SMS'}`, boolean>;
};

export const DEMO_MEMBER_ID = 'member-1001';

export const members: Record<string, Member> = {
  [DEMO_MEMBER_ID]: {
    id: DEMO_MEMBER_ID,
    profileId: 'profile-1001',
    internalId: '100001001',
    firstName: 'Jordan',
    lastName: 'Avery',
    emailAddress: 'jordan.avery@example.com',
    phoneNumber: '2125550143',
    pendingPhoneNumber: null,
    password: 'Abcdefg1',
    gender: 'Female',
    birthDate: '1988-04-16',
    zipCode: '10012',
    hipaaAcceptedAt: '2023-03-09T15:20:00Z',
    privacyTermsAcceptedAt: '2025-01-14T09:05:00Z',
    loyalty: { id: 'loyalty-1001', memberSince: '2023-03-09T15:20:00Z', availablePoints: 340 },
    promotions: [{ promotionId: DEMO_PROMOTION_ID, redeemedAt: null }],
    communicationPreferences: {
      optInMarketingEmail: true,
      optInMarketingPush: true,
      optInMarketingSMS: false,
      optInEarningEmail: true,
      optInEarningPush: true,
      optInEarningSMS: false,
    },
  },
};
