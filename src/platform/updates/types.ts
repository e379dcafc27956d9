/** Over-the-air updates of the app's script bundle. Every call fails where the build has them switched off. */
export type Updates = {
  check(): Promise<{ isAvailable: boolean; isRollBackToEmbedded: boolean }>;
  download(): Promise<{ isNew: boolean; isRollBackToEmbedded: boolean }>;
  /** Restarts the app on the downloaded bundle. Ends only in a failure: otherwise the app is gone first. */
  reload(): Promise<never>;
};
