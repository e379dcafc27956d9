import { VeskGeneralError } from '@/services/graphql/answers';

/** Where Apollo's errors keep what the server answered: it can hold a gift card's code, or a member's treatments. */
const ANSWER_FIELDS = ['data', 'bodyText', 'response'];

/** A copy in which each error, however deep it lies, is a plain record of its message and its harmless fields. */
export function withoutAnswers(value: unknown, holders: unknown[] = []): unknown {
  if (value === null || typeof value !== 'object') return value;
  if (holders.includes(value)) return undefined;
  const copy = (part: unknown) => withoutAnswers(part, [...holders, value]);
  if (Array.isArray(value)) return value.map(copy);

  const isError = value instanceof Error;
  if (!isError && Object.getPrototypeOf(value) !== Object.prototype) return value;
  // Of a refusal the cause is the API's own record of it. Any other error's can hold the request, even a password.
  const cause = value instanceof VeskGeneralError && value.cause ? { cause: value.cause } : {};
  // An error's own message is not among the fields that JSON shows.
  const fields = isError
    ? Object.entries({ ...value, message: value.message, ...cause }).filter(([name]) => !ANSWER_FIELDS.includes(name))
    : Object.entries(value);
  return Object.fromEntries(fields.map(([name, part]) => [name, copy(part)]));
}
