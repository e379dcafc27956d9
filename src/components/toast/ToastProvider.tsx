import { createContext, use, type ReactNode } from 'react';

export type ToastVariant = 'warning' | 'error' | 'success';

export interface ToastRequest {
  text?: string;
  testID?: string;
  variant?: ToastVariant;
  isCloseable?: boolean;
}

export interface ToastContextValue {
  currentDisplayedToast: ToastRequest | null;
  showToast: (toast: ToastRequest, onDismiss?: () => void) => void;
  dismissToast: () => void;
}

const notImplemented = () => console.error('ToastContext not implemented!');

export const ToastContext = createContext<ToastContextValue>({
  currentDisplayedToast: null,
  showToast: notImplemented,
  dismissToast: notImplemented,
});

export const useToast = () => use(ToastContext);

export function ToastProvider({ children }: { children: ReactNode }) {
  return children;
}
