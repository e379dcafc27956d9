import type { HostInstance } from 'react-native';

export type ScreenReader = {
  /**
   * Says what this gives a moment later, once it has moved to what has come up, and what is being said has ended. Where a
   * movement cuts that off it asks anew: what has gone meanwhile must no longer be given.
   */
  say: (readText: () => string) => void;
  /** Moves to something that it can read, unless that has gone. */
  moveTo: (view: HostInstance | null) => void;
  /** Moves to the first text within these views. */
  moveInto: (...views: (HostInstance | null)[]) => void;
};
