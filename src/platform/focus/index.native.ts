import type { Focus } from './types';

export const keepsFocus: Focus['keepsFocus'] = {};

export const pressedBySpace: Focus['pressedBySpace'] = () => ({});
