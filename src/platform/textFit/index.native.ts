import type { ShrinkToFit } from './types';

export const shrinkToFit: ShrinkToFit = undefined;
