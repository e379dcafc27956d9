import type { RefCallback } from 'react';

/** The reference for a text with `adjustsFontSizeToFit`; nothing where the platform shrinks the text itself. */
export type ShrinkToFit = RefCallback<unknown> | undefined;
