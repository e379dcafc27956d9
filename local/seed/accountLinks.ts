/** What the links sent so far confirm, by their tokens. Each works once. */
export const seed = () => ({
  accountLinks: {
    emailChanges: {} as Record<string, { memberId: string; emailAddress: string }>,
    phoneChanges: {} as Record<string, { memberId: string; phoneNumber: string }>,
    passwordResets: {} as Record<string, { memberId: string }>,
    /** By the state token that a followed reset link was exchanged for. */
    openResets: {} as Record<string, { memberId: string }>,
  },
});
