import { createContext, use, useState, type ReactNode } from 'react';

import { holdSecondTap } from '@/platform/secondTap';

export type ToastVariant = 'warning' | 'error' | 'success';

export type ToastRequest = {
  text?: string;
  testID?: string;
  /** "success" when absent */
  variant?: ToastVariant;
  isCloseable?: boolean;
};

export type ToastContextValue = {
  currentDisplayedToast: ToastRequest | null;
  showToast: (toast: ToastRequest, onDismiss?: () => void) => void;
  dismissToast: () => void;
};

const notImplemented = () => console.error('ToastContext not implemented!');

export const ToastContext = createContext<ToastContextValue>({
  currentDisplayedToast: null,
  showToast: notImplemented,
  dismissToast: notImplemented,
});

export const useToast = () => use(ToastContext);

export function ToastProvider({ children }: { children: ReactNode }) {
  const [currentDisplayedToast, setToast] = useState<ToastRequest | null>(null);

  // Made once, since screens show toasts from effects that follow `showToast`.
  const [actions] = useState(() => {
    let heldCallback: (() => void) | undefined;

    return {
      showToast(toast: ToastRequest, onDismiss?: () => void) {
        heldCallback = onDismiss;
        // A record of its own, so that the same toast shown again counts as a new one.
        setToast({ ...toast });
        holdSecondTap();
      },
      dismissToast() {
        const callback = heldCallback;
        heldCallback = undefined;
        setToast(null);
        callback?.();
      },
    };
  });

  return <ToastContext value={{ currentDisplayedToast, ...actions }}>{children}</ToastContext>;
}
