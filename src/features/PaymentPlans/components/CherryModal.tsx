import type { ComponentProps, ReactNode } from 'react';

import { PageFrame } from '@/components/webPage/PageFrame';

import { VeskCherryModalHeader } from './VeskCherryModalHeader';

type CherryModalProps = ComponentProps<typeof VeskCherryModalHeader> & { children: ReactNode };

/** The frame of the screens that show Cherry's pages. */
export function CherryModal({ children, ...header }: CherryModalProps) {
  return <PageFrame header={<VeskCherryModalHeader {...header} />}>{children}</PageFrame>;
}
