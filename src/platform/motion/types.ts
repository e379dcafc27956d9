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
