const INTERNAL_ERROR_MESSAGE = 'An internal server error has occurred';

export interface FieldError {
  fieldName: string;
  message: string;
}

interface ValidationErrorDetails {
  validationErrors: FieldError[];
  message?: string;
}

/** Thrown by a submit function to put messages under the named fields. */
export class VeskValidationError extends Error {
  validationErrors: FieldError[];

  constructor(details: ValidationErrorDetails, ...baseArguments: ConstructorParameters<typeof Error>) {
    super(...baseArguments);
    Error.captureStackTrace?.(this, VeskValidationError);
    this.name = 'VeskValidationError';
    this.message = details.message || INTERNAL_ERROR_MESSAGE;
    this.validationErrors = details.validationErrors;
  }
}

/** The error record with which the programme API answers a refused request. */
interface ApiError {
  code?: string | null;
  message?: string | null;
  friendlyMessage?: string | null;
}

/** Thrown by a submit function to show one message for the whole form. */
export class VeskGeneralError extends Error {
  code: string;

  constructor(details?: ApiError, ...baseArguments: ConstructorParameters<typeof Error>) {
    super(...baseArguments);
    Error.captureStackTrace?.(this, VeskGeneralError);
    this.name = 'VeskGeneralError';
    this.message = details?.friendlyMessage || details?.message || INTERNAL_ERROR_MESSAGE;
    this.code = details?.code ?? '';
  }
}

/** The text that a form shows for a failed submission. */
export function formErrorMessage(error: unknown): string {
  const message = error instanceof Object && 'message' in error ? error.message : undefined;
  return typeof message === 'string' && message ? message : INTERNAL_ERROR_MESSAGE;
}
