import { useEffect, useEffectEvent } from 'react';

import type { SheetProps } from '@/components/sheets/Sheet';

/** A sheet's movement needs a real screen: this one is open at once, and shut at once. */
export function SheetFrame({ header, children, isClosing, onClosed }: SheetProps) {
  const reportClosed = useEffectEvent(onClosed);
  useEffect(() => {
    if (isClosing) reportClosed();
  }, [isClosing]);

  return (
    <>
      {header}
      {children}
    </>
  );
}
