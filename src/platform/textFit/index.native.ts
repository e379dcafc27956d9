import type { ShrinkToFit } from './types';

/** A phone shrinks the text itself. */
export const shrinkToFit: ShrinkToFit = () => {};
