import type { Screen } from './types';

/** A browser's screen is the monitor; its window stands for the phone. */
export const screenDimension: Screen['screenDimension'] = 'window';
