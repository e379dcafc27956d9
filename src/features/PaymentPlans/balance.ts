import type { Maybe } from '@/features/Financing/records';
import { centsToDollars, prettyFormatCurrency } from '@/shared/format/money';

/** "$8,500" or "$8,500.50", and never less than "$0". */
export const formatBalance = (cents: number) =>
  prettyFormatCurrency({ numToFormat: Math.max(centsToDollars(cents), 0) });

/** "$8,500" or "$8,500.50", but "$0.00" where nothing is left. */
export function prettyAvailableBalance(cents: Maybe<number>, exact = false) {
  const amount = typeof cents === 'number' && !Number.isNaN(cents) ? cents : 0;
  return prettyFormatCurrency({
    numToFormat: centsToDollars(amount),
    preserveCents: exact ? amount === 0 : amount < 1,
  });
}
