export const FREE_CONSULTATION = 'Free Consultation';

/** The indicators that cards and profiles show as badges. */
export const indicatorBadges = (labels: string[] = []) =>
  labels
    .filter((label) => label !== FREE_CONSULTATION)
    .map((label, index) => ({ label, testID: `${label.replace(' ', '-').toLowerCase()}-${index}` }));
