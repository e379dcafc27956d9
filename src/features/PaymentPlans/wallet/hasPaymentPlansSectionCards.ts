import type { Maybe } from '@/features/Financing/records';

/** Whether the member has a balance to show, which moves the section up the wallet. */
export const hasPaymentPlansSectionCards = (status: Maybe<string>, borrowerStatus: Maybe<string>) =>
  (status === 'APPROVED' || status === 'EXPIRED') && Boolean(borrowerStatus) && borrowerStatus !== 'INACTIVE';
