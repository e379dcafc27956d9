import type { ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useBottomTray, type BottomTrayOptions } from '@/components/trays/BottomTrayProvider';
import { TrayCloseHeader } from '@/components/trays/TrayHeader';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { isAndroid } from '@/platform/os';

const renderHeader: BottomTrayOptions['renderHeader'] = ({ dismiss }) => <TrayCloseHeader onClose={dismiss} />;

const TRAYS = {
  manage: { height: 290 },
  remove: { height: 390 },
  send: { height: 590, keyboardBlurBehavior: 'restore' },
  success: { height: 330 },
  error: { height: 200 },
  add: { height: 320 },
  addByCode: { height: 290, keyboardBlurBehavior: 'restore' },
  olderRemove: { height: 375, renderHeader },
  olderRemoveFromCard: { height: isAndroid ? 400 : 375, renderHeader },
  olderManage: { height: 288 },
  olderSuccess: { height: 400 },
} satisfies Record<string, BottomTrayOptions>;

type OpenTray = {
  close: () => void;
  /** Goes on once the tray has gone; at once where the member closed it while a request ran. */
  closeThen: (next: () => void) => void;
};

function createTray(render: (tray: OpenTray) => ReactElement): BottomTrayOptions {
  let hasGone = false;
  let next: (() => void) | undefined;
  return {
    onClose() {
      hasGone = true;
      if (next) setTimeout(next, 1);
    },
    renderContent: ({ dismiss }) =>
      render({
        close: () => dismiss(),
        closeThen(step) {
          if (hasGone) return step();
          next = step;
          dismiss();
        },
      }),
  };
}

export function useOpenTray() {
  const { showBottomTray } = useBottomTray();
  const { top, bottom } = useSafeAreaInsets();
  const room = useDimensions().height - top;

  return (name: keyof typeof TRAYS, render: (tray: OpenTray) => ReactElement, options?: BottomTrayOptions) =>
    showBottomTray({
      ...TRAYS[name],
      height: Math.min(TRAYS[name].height + bottom, room),
      ...options,
      ...createTray(render),
    });
}
