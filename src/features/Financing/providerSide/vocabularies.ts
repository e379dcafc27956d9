// This folder serves the practices' side of the programme. The member app imports none of it.

import { isOneOf } from '@/features/Financing/vocabularies';

export const UI_PAYMENT_PLAN_ESTIMATE_RISK_CATEGORY = { great: 'GREAT', good: 'GOOD', okay: 'OKAY' } as const;

export const PROVIDER_SEARCH_FINANCING_QUERY_STRING =
  '?moreFilters=offersFinancing&referrer=financing&distance=50-miles';

export enum CherryFinancingTableErrors {
  FailedRetrieveFinancingDetails = 'FailedRetrieveFinancingDetails',
  NonTremacorProductsSelected = 'NonTremacorProductsSelected',
  AubrineProductsSelected = 'AubrineProductsSelected',
  NonTremacorProductsSelectedWithAubrine = 'NonTremacorProductsSelectedWithAubrine',
  PendingPatientApproval = 'PendingPatientApproval',
  ExternalProvider = 'ExternalProvider',
  NoActiveApplication = 'NoActiveApplication',
  MinimumAmountNotMet = 'MinimumAmountNotMet',
}

export enum CherryPatientFinancingSummaryErrors {
  FailedRetrieveFinancingDetails = 'FailedRetrieveFinancingDetails',
  NoApplication = 'NoApplication',
}

export const CHERRY_PROVIDER_ENROLLMENT_STATUS = {
  ACTIVE: 'ACTIVE',
  FAILED: 'FAILED',
  REVIEW: 'REVIEW',
  PENDING: 'PENDING',
  INACTIVE: 'INACTIVE',
} as const;

export const UI_CHERRY_PROVIDER_ENROLLMENT_STATUS = {
  declined: 'DECLINED',
  enrolled: 'ENROLLED',
  inReview: 'IN_REVIEW',
  notEnrolled: 'NOT_ENROLLED',
  pending: 'PENDING',
  unenrolled: 'UNENROLLED',
  enrolledPendingTraining: 'ENROLLED_PENDING_TRAINING',
  inReviewPendingTraining: 'IN_REVIEW_PENDING_TRAINING',
} as const;

export const UI_ENROLLMENT_VENDOR = { cherry: 'CHERRY' } as const;

export const UI_PROVIDER_ENROLLMENT_COMPLETION_STATUS = { complete: 'COMPLETE', incomplete: 'INCOMPLETE' } as const;

const VESK_ENROLLMENT_STATUS = {
  ACTIVE: UI_CHERRY_PROVIDER_ENROLLMENT_STATUS.enrolled,
  FAILED: UI_CHERRY_PROVIDER_ENROLLMENT_STATUS.declined,
  REVIEW: UI_CHERRY_PROVIDER_ENROLLMENT_STATUS.inReview,
  PENDING: UI_CHERRY_PROVIDER_ENROLLMENT_STATUS.pending,
  INACTIVE: UI_CHERRY_PROVIDER_ENROLLMENT_STATUS.enrolledPendingTraining,
};

export const getCherryEnrollmentStatusToVeskStatus = (status?: string) =>
  isOneOf(CHERRY_PROVIDER_ENROLLMENT_STATUS, status) ? VESK_ENROLLMENT_STATUS[status] : null;
