export type CrashReports = {
  /** Whom the following crashes happen to; an empty id for a visitor. */
  setUserId(id: string): void;
};
