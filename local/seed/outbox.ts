export type Message = { to: string; code?: string; link?: string };

/** The text messages and e-mails that were "sent", oldest first. */
const outbox: Message[] = [];

/** What the codes sent so far open. */
const verifications = {
  /** Phone number → the code that it was sent last. */
  smsCodes: {} as Record<string, string>,
  /** Registration token → the phone number that it was given for. */
  registrationTokens: {} as Record<string, string>,
  passwordResets: {} as Record<string, { memberId: string; code: string }>,
};

export const seed = () => ({ outbox, verifications });
