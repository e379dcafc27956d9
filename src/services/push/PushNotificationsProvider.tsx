import { createContext, use, type ReactNode } from 'react';

export type NotificationPermission = 'granted' | 'denied' | 'blocked' | 'unavailable';

export interface PushNotificationsContextValue {
  /** Makes the system's request, at most once per installation. */
  requestPermissions: () => Promise<void>;
  openSettings: () => void;
  checkPermissions: () => Promise<void>;
  disableInAppMessages: (routeName?: string) => void;
  enableInAppMessages: () => void;
  /** None until the first check has ended. */
  permissionsResult?: NotificationPermission;
}

const doNothing = () => {};

export const PushNotificationsContext = createContext<PushNotificationsContextValue>({
  requestPermissions: async () => {},
  openSettings: doNothing,
  checkPermissions: async () => {},
  disableInAppMessages: doNothing,
  enableInAppMessages: doNothing,
});

export const usePushNotifications = () => use(PushNotificationsContext);

export function PushNotificationsProvider({ children }: { children: ReactNode }) {
  return children;
}
