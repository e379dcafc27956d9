export type ShareOutcome = {
  /** Android does not tell, and always says true. */
  isShared: boolean;
  /** The app that the member chose, where the system names it. */
  activityType?: string;
};

/** Opens the system's share sheet with a text. */
export type ShareText = (content: { title: string; message: string }) => Promise<ShareOutcome>;
