import type { ReactNode } from 'react';

/** Takes its children off the page once it has closed, so that neither a reader nor a search finds them. */
export type CollapsibleProps = {
  isOpen: boolean;
  duration?: number;
  children: ReactNode;
};
