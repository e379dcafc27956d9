import type { ComponentType, ReactNode } from 'react';

/** Keeps the second tap of a double tap from what the first one has opened, and she hasn't seen yet. */
export type SecondTap = {
  /** To be called when something has come to stand on the screen, or left it. */
  holdSecondTap: () => void;
  /** Stands around the whole app. */
  SecondTapGuard: ComponentType<{ children: ReactNode }>;
  /** Whether the tap that is under way was held: a phone's own controls take it all the same. */
  isSecondTap: () => boolean;
};
