export const PHONE_MASK = '(999) 999-9999';

/** The text without brackets, blanks, points and hyphens. */
export function unmask(text: string): string {
  return text.replace(/\W/g, '');
}

function digitsFor(mask: string, text: string): string {
  const given = text.replace(/\D/g, '');
  // What a browser or phone fills in may lead with the country's 1, with which no area code begins.
  return mask === PHONE_MASK ? given.replace(/^1(?=\d{10}$)/, '') : given;
}

export const hasTooManyDigits = (mask: string, text: string) =>
  digitsFor(mask, text).length > mask.replace(/[^9]/g, '').length;

/**
 * Lays the digits of a text out by a pattern such as "(999) 999-9999", in which each 9 takes one digit.
 * Ends with the last digit, so that deleting backwards never sticks at a bracket or hyphen.
 */
export function applyMask(mask: string, text: string): string {
  const digits = digitsFor(mask, text);
  let shown = '';
  let used = 0;
  for (const sign of mask) {
    if (used === digits.length) {
      break;
    }
    shown += sign === '9' ? digits[used++] : sign;
  }
  return shown;
}

/** Where the last digit before a bracket, blank or hyphen ends that was deleted; nothing after any other change. */
export function endBeforeDeletedSign(shown: string, typed: string): number | undefined {
  if (typed.length !== shown.length - 1 || unmask(typed) !== unmask(shown)) return undefined;
  const deleted = [...shown].findIndex((sign, place) => sign !== typed[place]);
  return shown.slice(0, deleted).search(/\W*$/);
}
