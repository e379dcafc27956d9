import type { Maybe } from '@/features/Financing/records';

import { UI_ENROLLMENT_VENDOR } from './vocabularies';

export type Vendor = Maybe<{ id?: string; name?: string; vendorKey?: string }>;
type Enrollment = Maybe<{ details?: Maybe<{ completionStatus?: string; status?: string }>; vendor?: Vendor }>;

type FinancingProfile = Maybe<{
  financingEligibility?: Maybe<string>;
  enrollment?: Enrollment;
  referralLinkQr?: Maybe<string>;
  referralLinkSms?: Maybe<string>;
}>;

type Organization = {
  id: string;
  accountName?: Maybe<string>;
  parent?: Maybe<{ id: string }>;
  practice?: Maybe<{ id: string }>;
  patientFinancingProfile?: FinancingProfile;
};

export class FinancingEnrollmentAdapter {
  adaptEnrollment({ enrollment }: { enrollment: Enrollment }) {
    const isCherry = enrollment?.vendor?.vendorKey === UI_ENROLLMENT_VENDOR.cherry;
    return { financingVendors: isCherry ? [this.adaptCherryEnrollment({ enrollment })] : [] };
  }

  adaptCherryEnrollment({ enrollment }: { enrollment: Enrollment }) {
    return {
      enrollmentCompletionStatus: enrollment?.details?.completionStatus,
      financingEnrollmentStatus: enrollment?.details?.status,
      vendorName: enrollment?.vendor?.vendorKey,
    };
  }
}

export class PaymentPlansProviderAdapter {
  adaptProviderOrganization({ id, parent, practice, ...organization }: Organization) {
    return {
      providerOrganization: {
        id,
        accountName: organization.accountName ?? undefined,
        parent: parent ? { id: parent.id } : undefined,
        practice: practice ? { id: practice.id } : undefined,
        patientFinancingProfile: this.adaptPatientFinancingProfile(organization.patientFinancingProfile),
      },
    };
  }

  adaptPatientFinancingProfile(profile: FinancingProfile) {
    if (!profile?.enrollment) return undefined;
    const { details, vendor } = profile.enrollment;
    return {
      financingEligibility: profile.financingEligibility,
      enrollment: {
        details: { completionStatus: details?.completionStatus, status: details?.status },
        vendor: { id: vendor?.id, name: vendor?.name, vendorKey: vendor?.vendorKey },
      },
      referralLinkQr: profile.referralLinkQr ?? undefined,
      referralLinkSms: profile.referralLinkSms ?? undefined,
    };
  }
}
