import { createContext, use, useState, type ReactElement, type ReactNode } from 'react';

export interface TrayRenderProps {
  dismiss: () => void;
}

export interface TrayContent {
  renderHeader?: (tray: TrayRenderProps) => ReactElement | null;
  renderContent?: (tray: TrayRenderProps) => ReactElement | null;
  /** Drawn after the content; with it, the tray's own scroll view stands still. */
  renderDetail?: (tray: TrayRenderProps) => ReactElement | null;
  gestureInteractionEnabled?: boolean;
  delay?: number;
}

export interface TrayContextValue {
  current: TrayContent | null;
  showTray: (content: TrayContent) => void;
  onClose: () => void;
}

const notImplemented = () => console.error('Tray Context not implemented!');

export const TrayContext = createContext<TrayContextValue>({
  current: null,
  showTray: notImplemented,
  onClose: notImplemented,
});

export const useTray = () => use(TrayContext);

export function TrayProvider({ children }: { children: ReactNode }) {
  const [current, setCurrent] = useState<TrayContent | null>(null);
  return (
    <TrayContext value={{ current, showTray: setCurrent, onClose: () => setCurrent(null) }}>
      {children}
    </TrayContext>
  );
}
