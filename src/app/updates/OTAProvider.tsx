import { createContext, use, type ReactNode } from 'react';

export interface OTAContextValue {
  isUpdateAvailable: boolean;
  checkForUpdate: () => Promise<void>;
  downloadUpdate: () => Promise<void>;
  isUpdateReady: boolean;
  applyUpdate: () => Promise<void>;
}

const doNothing = async () => {};

export const OTAContext = createContext<OTAContextValue>({
  isUpdateAvailable: false,
  checkForUpdate: doNothing,
  downloadUpdate: doNothing,
  isUpdateReady: false,
  applyUpdate: doNothing,
});

export const useOTA = () => use(OTAContext);

export function OTAProvider({ children }: { children: ReactNode }) {
  return children;
}
