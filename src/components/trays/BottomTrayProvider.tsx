import { createContext, use, useEffect, type ReactElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useSheetRequest } from '@/components/sheets/useSheetRequest';
import { onNewSession } from '@/services/auth/whileSessionLasts';

export type BottomTrayRenderProps = {
  /** Closes the tray; the function given runs once it has gone. */
  dismiss: (afterwards?: () => void) => void;
};

export type BottomTrayOptions = {
  /** 350 when absent */
  height?: number;
  renderHeader?: (tray: BottomTrayRenderProps) => ReactElement | null;
  renderContent?: (tray: BottomTrayRenderProps) => ReactElement | null;
  hideHandle?: boolean;
  headerWrapperStyle?: StyleProp<ViewStyle>;
  /** On when absent. */
  gestureInteractionEnabled?: boolean;
  onClose?: () => void;
  keyboardBlurBehavior?: 'none' | 'restore';
  /**
   * What it is about, for a tray that tells how something ended, perhaps long after it was asked for. It waits until she
   * has closed the one that stands, or takes the place of older news of the same.
   */
  news?: string;
};

export type BottomTrayContextValue = {
  current: BottomTrayOptions | null;
  showBottomTray: (options: BottomTrayOptions) => void;
  onClose: () => void;
  /** Drops what still waits to be told of a subject: it has ended well since, and she reads that elsewhere. */
  forgetNews: (subject: string) => void;
};

const notImplemented = () => console.error('Bottom Tray Context not implemented!');

export const BottomTrayContext = createContext<BottomTrayContextValue>({
  current: null,
  showBottomTray: notImplemented,
  onClose: notImplemented,
  forgetNews: notImplemented,
});

export const useBottomTray = () => use(BottomTrayContext);

/** The same request as its host sees it; features have no use for it. */
export const BottomTrayHostContext = createContext<ReturnType<typeof useSheetRequest<BottomTrayOptions>> | null>(null);

export function BottomTrayProvider({ children }: { children: ReactNode }) {
  const tray = useSheetRequest<BottomTrayOptions>(({ news }) => news);
  const { removeAll, forgetNews } = tray.actions;

  // A notification sheet stays: who tells of a bad connection waits until she has closed it.
  useEffect(() => onNewSession(removeAll), [removeAll]);

  const showBottomTray = (options: BottomTrayOptions) =>
    tray.actions.show({
      height: options.height,
      renderHeader: options.renderHeader,
      renderContent: options.renderContent,
      hideHandle: options.hideHandle ?? false,
      headerWrapperStyle: options.headerWrapperStyle,
      gestureInteractionEnabled: options.gestureInteractionEnabled,
      onClose: options.onClose,
      keyboardBlurBehavior: options.keyboardBlurBehavior ?? 'none',
      news: options.news,
    });

  return (
    <BottomTrayContext value={{ current: tray.request, showBottomTray, onClose: removeAll, forgetNews }}>
      <BottomTrayHostContext value={tray}>{children}</BottomTrayHostContext>
    </BottomTrayContext>
  );
}
