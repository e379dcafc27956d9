import type { ScreenReader } from './types';

// In the browser a text with the role "alert" is said by itself.
export const screenReader: ScreenReader = { say: () => {} };
