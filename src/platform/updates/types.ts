/** Over-the-air updates of the app's script bundle. */
export type Updates = {
  /** Where the build has them switched off, every call fails. */
  isEnabled: boolean;
  check(): Promise<{ isAvailable: boolean; isRollBackToEmbedded: boolean }>;
  download(): Promise<{ isNew: boolean; isRollBackToEmbedded: boolean }>;
  /** Restarts the app on the downloaded bundle. Ends only in a failure: otherwise the app is gone first. */
  reload(): Promise<never>;
};
