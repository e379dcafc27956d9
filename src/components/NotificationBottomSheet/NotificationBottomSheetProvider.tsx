import { createContext, use, type ReactElement, type ReactNode } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

/** Labels of the "Error Triggered" event that is sent when the sheet is shown. */
export interface NotificationSegmentValues {
  errorReason?: string;
  errorCode?: string;
  errorType?: string;
  errorActivator?: string;
  errorExplainer?: string;
  screenName?: string;
  triggerType?: string;
  text?: string;
}

export interface NotificationCtaButtonProps {
  title: string;
  type?: 'contained' | 'outlined';
  variant?: 'primary' | 'alternate';
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export interface NotificationRequest {
  showOnRender?: boolean;
  sheetText?: string | ReactElement;
  icon?: ReactElement;
  iconBackgroundColor?: ColorValue;
  ctaButtonProps?: NotificationCtaButtonProps;
  onCTAPress?: () => void;
  onClose?: () => void;
  contentHeight?: number;
  gestureInteractionEnabled?: boolean;
  hideHeader?: boolean;
  headerWrapperStyle?: StyleProp<ViewStyle>;
  bottomSheetTestID?: string;
  segmentValues?: NotificationSegmentValues;
}

export interface NotificationBottomSheetContextValue {
  showNotification: (request: NotificationRequest) => void;
  hideNotification: () => void;
}

const notImplemented = () => console.error('NotificationBottomSheetContext not implemented!');

export const NotificationBottomSheetContext = createContext<NotificationBottomSheetContextValue>({
  showNotification: notImplemented,
  hideNotification: notImplemented,
});

export const useNotificationBottomSheet = () => use(NotificationBottomSheetContext);

export function NotificationBottomSheetProvider({ children }: { children: ReactNode }) {
  return children;
}
