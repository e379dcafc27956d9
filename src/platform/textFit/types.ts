import type { RefCallback } from 'react';

/** The reference for a text with `adjustsFontSizeToFit`. */
export type ShrinkToFit = RefCallback<unknown>;
