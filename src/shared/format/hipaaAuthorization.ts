import { VESK_URL_PATHS } from '@/services/config/links';

type Names = { firstName?: string | null; lastName?: string | null };

/** The page from which a member prints the health-information authorization made out to them. */
export const printAddress = (webUrl: string, { firstName, lastName }: Names) =>
  `${webUrl}${VESK_URL_PATHS.printHipaa}?firstName=${encodeURIComponent(firstName ?? '')}&lastName=${encodeURIComponent(lastName ?? '')}`;

/** The day on which a member signs it, such as "3.7.2025". */
export const signingDate = (now: Date) => [now.getMonth() + 1, now.getDate(), now.getFullYear()].join('.');
