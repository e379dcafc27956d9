import type { HostInstance } from 'react-native';

type Views = (HostInstance | null)[];

/** Where a screen reader stands. The browser's follows the focus. */
export type Reader = {
  /** Moves it to something that it can read, unless that has gone. */
  moveReaderTo: (view: HostInstance | null) => void;
  /** Moves it to the first text within these views. */
  moveReaderInto: (...views: Views) => void;
};
