export type Clipboard = {
  /** Rejects where the text did not get there. */
  copy: (text: string) => Promise<void>;
};
