export type Keyboard = {
  /** In the browser the app's links are drawn as texts, which know the mouse only: this lets Enter follow them too. */
  followLinksByEnter: () => void;
  /**
   * Android's "Back" closes the keyboard and leaves the focus in the field, which never reports that its text is
   * complete: this takes the focus away too.
   */
  endEditingWithKeyboard: () => void;
};
