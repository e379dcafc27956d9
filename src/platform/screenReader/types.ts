import type { HostInstance } from 'react-native';

export type ScreenReader = {
  /** Says what it is given a moment later, once it has moved to what has come up, and what is being said has ended. */
  say: (takeText: () => string) => void;
  /** Moves to something that it can read, unless that has gone. */
  moveTo: (view: HostInstance | null) => void;
  /** Moves to the first text within these views. */
  moveInto: (...views: (HostInstance | null)[]) => void;
};
