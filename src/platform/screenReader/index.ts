import type { ScreenReader } from './types';

export const screenReader: ScreenReader = {
  // In the browser a text with the role "alert" is said by itself.
  say: () => {},
  // There it follows the focus.
  moveTo: () => {},
  moveInto: () => {},
};
