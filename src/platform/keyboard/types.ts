export type Keyboard = {
  /** In the browser the app's links are drawn as texts, which know the mouse only: this lets Enter follow them too. */
  followLinksByEnter: () => void;
};
