import type { Maybe } from './records';

/** Six hours earlier on the device's clock. A text that is no date stays as it is. */
export function adjustCherryExpiryDate(expiry: Maybe<string>): string | null {
  if (expiry === null || expiry === undefined) return null;
  const date = new Date(expiry);
  if (Number.isNaN(date.getTime())) return expiry;
  date.setHours(date.getHours() - 6);
  return date.toISOString();
}
