import type { ComponentType, ReactNode } from 'react';

/** Draws its children above every page, also above those that the phone's system presents itself. */
export type OverlayComponent = ComponentType<{
  children: ReactNode;
  /** Keeps screen readers away from what lies behind. */
  isModal: boolean;
}>;
