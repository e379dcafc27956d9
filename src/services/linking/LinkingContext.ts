import { createContext, use } from 'react';

export type LinkingContextValue = {
  /** False while a link may still have to be followed: until the first screen stands, and while one waits for a login. */
  linkingCompleted: boolean;
  /** A link that was kept until the login leads to a screen that reports the login itself. */
  shouldDeferLoginSucceededEvent: boolean;
  /** Follows a link inside the app where it knows the page, and outside otherwise. */
  openURL: (url: string) => void;
  openURLAfterLogin: (url: string) => void;
  resetLinking: () => void;
  getCurrentPath: () => string;
  onNavigationReady: () => void;
};

const doNothing = () => {};

export const LinkingContext = createContext<LinkingContextValue>({
  linkingCompleted: true,
  shouldDeferLoginSucceededEvent: false,
  openURL: doNothing,
  openURLAfterLogin: doNothing,
  resetLinking: doNothing,
  getCurrentPath: () => '/',
  onNavigationReady: doNothing,
});

export const useLinking = () => use(LinkingContext);
