import { InfoIcon } from '@/assets/icons/icons';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { months } from '@/shared/format/dates';
import { useNow } from '@/shared/hooks/useNow';

type Expiration = {
  expirationDate?: string;
  /** The wording of payment plans, whose dates come as ISO texts. */
  shouldDisplayVariant?: boolean;
  isPaymentPlansExpired?: boolean;
};

const findMonth = (text?: string) => months.findIndex((month) => month.toLowerCase() === text?.toLowerCase());

export const isMonthLiteral = (text?: string) => findMonth(text) >= 0;

export const getIndexFromMonth = (text?: string) => (isMonthLiteral(text) ? findMonth(text) : 0);

export const daysToMs = (days: number) => days * 86_400_000;

export const expiresIn30Days = (date: Date, now = new Date()) => date.getTime() < now.getTime() + daysToMs(30);

export const isExpirationLongDate = (text?: string) => Boolean(text?.includes(','));

/** Local midnight of a day written as "Jun 09, 2025" or "June 9, 2025". */
export function convertStringDate(text: string) {
  const [month, day = '', year = ''] = text.replace(',', '').split(' ');
  return new Date(parseInt(year, 10), getIndexFromMonth(month?.slice(0, 3)), parseInt(day, 10));
}

/** A moment as "Jun 9", in the device's time zone. */
export function formatToDisplayDate(text?: string) {
  const date = new Date(text ?? '');
  return isNaN(date.getTime()) ? undefined : `${months[date.getMonth()]} ${date.getDate()}`;
}

export function getExpirationValue({ expirationDate, shouldDisplayVariant, isPaymentPlansExpired }: Expiration) {
  if (!expirationDate) return undefined;
  if (!shouldDisplayVariant) return `Expires ${expirationDate}`;
  const day = formatToDisplayDate(expirationDate);
  return day && `${isPaymentPlansExpired ? 'Expired' : 'Available until'} ${day}`;
}

/** The expiry line, and whether it warns of an end within 30 days. */
export function useExpirationDate(expiration: Expiration) {
  const { consumer_showDaysUntilDate_mobile: notice } = useFeatureFlags();
  const now = useNow();
  const { expirationDate = '' } = expiration;

  return {
    value: getExpirationValue(expiration),
    Icon: InfoIcon,
    shouldDisplayIcon:
      notice.enabled && isExpirationLongDate(expirationDate) && expiresIn30Days(convertStringDate(expirationDate), now),
  };
}
