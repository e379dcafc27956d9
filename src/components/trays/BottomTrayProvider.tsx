import { createContext, use, useState, type ReactElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface BottomTrayRenderProps {
  /** Closes the tray; the function given runs once it has gone. */
  dismiss: (afterwards?: () => void) => void;
}

export interface BottomTrayOptions {
  height?: number;
  renderHeader?: (tray: BottomTrayRenderProps) => ReactElement | null;
  renderContent?: (tray: BottomTrayRenderProps) => ReactElement | null;
  hideHandle?: boolean;
  headerWrapperStyle?: StyleProp<ViewStyle>;
  gestureInteractionEnabled?: boolean;
  onClose?: () => void;
  keyboardBlurBehavior?: 'none' | 'restore';
}

export interface BottomTrayContextValue {
  current: BottomTrayOptions | null;
  showBottomTray: (options: BottomTrayOptions) => void;
  onClose: () => void;
}

const notImplemented = () => console.error('Bottom Tray Context not implemented!');

export const BottomTrayContext = createContext<BottomTrayContextValue>({
  current: null,
  showBottomTray: notImplemented,
  onClose: notImplemented,
});

export const useBottomTray = () => use(BottomTrayContext);

export function BottomTrayProvider({ children }: { children: ReactNode }) {
  const [current, setCurrent] = useState<BottomTrayOptions | null>(null);
  return (
    <BottomTrayContext value={{ current, showBottomTray: setCurrent, onClose: () => setCurrent(null) }}>
      {children}
    </BottomTrayContext>
  );
}
