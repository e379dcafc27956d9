export const hasPaymentPlansSectionCards = (status?: string, borrowerStatus?: string) =>
  Boolean(borrowerStatus) && borrowerStatus !== 'INACTIVE' && (status === 'APPROVED' || status === 'EXPIRED');
