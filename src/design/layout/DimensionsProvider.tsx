import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';

import { logInfo } from '@/services/logging/log';

export type WindowDimensions = {
  width: number;
  height: number;
  isXSmallDevice: boolean;
  isSmallDevice: boolean;
  isMediumDevice: boolean;
};

const DimensionsContext = createContext<WindowDimensions>({
  width: 0,
  height: 0,
  isXSmallDevice: false,
  isSmallDevice: false,
  isMediumDevice: false,
});

const measure = ({ width, height }: ScaledSize): WindowDimensions => ({
  width,
  height,
  isXSmallDevice: height <= 600,
  isSmallDevice: height <= 700,
  isMediumDevice: height <= 850,
});

export function DimensionsProvider({ children }: { children?: ReactNode }) {
  const [dimensions, setDimensions] = useState(() => measure(Dimensions.get('window')));

  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', ({ window }) => setDimensions(measure(window)));
    logInfo('DimensionsProvider:mounted', {
      tags: { component: 'DimensionsProvider', action: 'mounted' },
    });
    return () => subscription.remove();
  }, []);

  return <DimensionsContext value={dimensions}>{children}</DimensionsContext>;
}

/** Size and size class of the window. The classes nest: an extra small window is also a small and a medium one. */
export function useDimensions() {
  return use(DimensionsContext);
}
