export type PasswordRule = {
  message: string;
  test: (password: string) => boolean;
};

/** The checklist shown under a new-password field, in display order. */
export const passwordInputErrors: readonly PasswordRule[] = [
  { message: 'At least 8 characters', test: (password) => password.length >= 8 },
  { message: 'At least one uppercase letter', test: (password) => /[A-Z]/.test(password) },
  { message: 'At least one lowercase letter', test: (password) => /[a-z]/.test(password) },
  { message: 'At least one number', test: (password) => /[0-9]/.test(password) },
];
