/** What the app has had the system do, for tests to read. */
export type Alert = {
  title?: string;
  message?: string;
  buttons: string[];
  /** Presses a button by its text. */
  press: (button: string) => void;
};

export const traces = {
  alerts: [] as Alert[],
  /** Addresses, and "settings" for the system's settings. */
  opened: [] as string[],
  shared: [] as unknown[],
  copied: '',
  /** Android's back button has led out of the app. */
  isLeft: false,
};
