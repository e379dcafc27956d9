import type { ReactNode } from 'react';

/** A band that crosses an SVG drawing again and again. */
export type SweepProps = {
  /** In the drawing's units. */
  width: number;
  /** How long one crossing takes. */
  seconds: number;
  fill: string;
};

/** Turns its children once a second. */
export type TurningProps = {
  testID?: string;
  children: ReactNode;
};

/** Takes its children off the page once it has closed, so that neither a reader nor a search finds them. */
export type CollapsibleProps = {
  isOpen: boolean;
  duration?: number;
  children: ReactNode;
};
