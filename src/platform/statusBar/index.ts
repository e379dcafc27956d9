import type { SetStatusBarBackground } from './types';

export const setStatusBarBackground: SetStatusBarBackground = () => {};
