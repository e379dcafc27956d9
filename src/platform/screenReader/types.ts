export type ScreenReader = {
  /** Says a text, once what is being said has ended. */
  say: (text: string) => void;
};
