import type { BottomSheetProps } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useState, type ComponentType, type ReactNode } from 'react';
import { Keyboard } from 'react-native';

import { onBackButton } from '@/platform/backButton';
import { Overlay } from '@/platform/overlay';
import { logError } from '@/services/logging/log';
import { useTimeout } from '@/shared/hooks/useTimeout';

const OPENING_DELAY = 100;
const LONGEST_CLOSING = 600;

export type SheetProps = {
  /** What it shows. Another one takes the reader with it. */
  request: object;
  height: number;
  /** Lets the member drag the sheet shut and tap beside it; without it, touches pass to what lies behind. */
  gesturesEnabled: boolean;
  header: ReactNode;
  children: ReactNode;
  keyboardBlurBehavior?: BottomSheetProps['keyboardBlurBehavior'];
  /** Once set, the sheet moves shut and can't be caught again. */
  isClosing: boolean;
  /** How long that movement takes, for a sheet that is taken away after a fixed time. */
  closingDuration?: number;
  /** The member has begun to close the sheet by a drag, a tap beside it or the phone's back button. */
  onClosing: () => void;
  onClosed: () => void;
};

// The libraries behind a sheet are the heaviest of the app, and no first screen shows one.
const loadFrame = async () => (await import('./SheetFrame')).SheetFrame;

/** Loads what sheets need ahead of the first one, which may have to tell of a lost connection. */
export const preloadSheet = () => void loadFrame().catch(() => {});

/** One opening of a bottom sheet: it rises shortly after it mounts, and ends when it has closed. */
export function Sheet(props: SheetProps) {
  const { gesturesEnabled, isClosing } = props;
  const [Frame, setFrame] = useState<ComponentType<SheetProps>>();

  const giveUp = useEffectEvent((error: unknown) => {
    logError(error, { tags: { component: 'Sheet', action: 'loadFrame' } });
    props.onClosed();
  });

  useEffect(() => {
    if (isClosing) return;
    // The sheet would rise behind it.
    if (Keyboard.isVisible()) Keyboard.dismiss();
    let isWanted = true;
    const open = async () => {
      try {
        const Loaded = await loadFrame();
        if (isWanted) setFrame(() => Loaded);
      } catch (error) {
        if (isWanted) giveUp(error);
      }
    };
    const timer = setTimeout(open, OPENING_DELAY);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [isClosing]);

  // The control ignores a close before its first layout, such as by the second tap of a double tap. It
  // would then stay open, and a closing sheet hears no button.
  useTimeout(props.onClosed, isClosing ? LONGEST_CLOSING : null);

  const closeByBackButton = useEffectEvent(props.onClosing);
  const canBeClosed = Boolean(Frame) && gesturesEnabled && !isClosing;
  // The button would else leave the page behind, and the sheet would stay.
  useEffect(() => (canBeClosed ? onBackButton(() => closeByBackButton()) : undefined), [canBeClosed]);

  if (!Frame) return null;
  return (
    <Overlay isModal>
      <Frame {...props} />
    </Overlay>
  );
}
