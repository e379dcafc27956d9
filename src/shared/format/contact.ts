import { plainText } from './text';

/**
 * An e-mail address: atoms separated by single points or a quoted text, "@",
 * then a domain name or four numbers in square brackets.
 */
export const emailRegex =
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-zA-Z\d-]+\.)+[a-zA-Z]{2,})$/;

export function isValidEmail(text: string): boolean {
  return emailRegex.test(text.toLowerCase());
}

/** Takes "(555) 123-4567" and "5551234567". */
export function isValidPhoneNumber(text?: string | null): boolean {
  return /^(\([2-9]\d{2}\) \d{3}-\d{4}|[2-9]\d{9})$/.test(text ?? '');
}

/** As `isValidPhoneNumber`, but only numbers that the North American numbering plan can assign. */
export function isValidNANPPhoneNumber(text?: string | null): boolean {
  if (!text || !isValidPhoneNumber(text)) {
    return false;
  }
  return /^(?!37|96)[2-9](?!11)[0-8]\d[2-9](?!11)\d{6}$/.test(stripNonDigits(text));
}

export function isValidPhoneNumberwithCountryCode(text: string): boolean {
  return /^\+?\(?\d{3}\)?[-\s.]?\d{3}[-\s.]?\d{4,6}$/.test(text);
}

export function isValidRecoveryCode(text: string): boolean {
  return /^\d{6}$/.test(text);
}

export function isValidZipCode(text: string): boolean {
  return /^\d{5}$/.test(text);
}

export function stripNonDigits(text: string): string {
  return text.replace(/\D/g, '');
}

// What is right comes in many layouts, typed, pasted or filled in. These give the one that is checked and sent.

/** Phones also put a curly apostrophe into an address. */
export function readEmail(text: string): string {
  return plainText(text)
    .trim()
    .replace(/[\u2018\u2019]/g, "'");
}

/** The digits, without the country's 1, with which no area code begins. */
export function readPhoneNumber(text: string): string {
  return stripNonDigits(plainText(text)).replace(/^1(?=\d{10}$)/, '');
}

/** The programme has members in one country only, whose code is 1. */
export const isForeignNumber = (text: string) => /\+\W*[02-9]/.test(plainText(text));

/** An address or a phone number. A number that is right as it stands stays so, and so does one of another country. */
export function readEmailOrPhoneNumber(text: string): string {
  const given = readEmail(text);
  const number = readPhoneNumber(given);
  const isOther = /[a-z@]/i.test(given) || isForeignNumber(given);
  return isOther || isValidPhoneNumber(given) || !isValidPhoneNumber(number) ? given : number;
}

/** Messages and copies set a code's digits apart. */
export function readCode(text: string): string {
  return plainText(text).replace(/\W/g, '');
}

/** Phones fill in "10012-1234", of which the programme keeps the first five digits. */
export function readZipCode(text: string): string {
  return plainText(text)
    .trim()
    .replace(/^(\d{5})\W\d{4}$/, '$1');
}

/** "(555) 123-4567", led by "+1 " when there is a country code; an empty text for any other count of digits. */
export function formatPhoneNumberValue(text: string): string {
  const match = /^(\d{0,2})(\d{3})(\d{3})(\d{4})$/.exec(stripNonDigits(text));
  if (!match) {
    return '';
  }
  const [, country, area, exchange, line] = match;
  return `${country ? `+${country} ` : ''}(${area}) ${exchange}-${line}`;
}

/** A ten-digit number led by the country code, such as "1-555-123-4567". */
export function joinPhoneNumber(text: string, separator: string): string {
  const digits = stripNonDigits(text);
  return ['1', digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)].join(separator);
}
