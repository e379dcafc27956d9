import type { HostInstance } from 'react-native';

export type ScreenReader = {
  /** Says a text, once what is being said has ended. */
  say: (text: string) => void;
  /** Moves to something that it can read, unless that has gone. */
  moveTo: (view: HostInstance | null) => void;
  /** Moves to the first text within these views. */
  moveInto: (...views: (HostInstance | null)[]) => void;
};
