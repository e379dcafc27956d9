import type { ComponentType, ReactElement } from 'react';

/** A text that a page has posted to the app. `url` is the sender's address, or at least its origin. */
export type PostedMessage = { text: string; url: string };

export type WebViewProps = {
  uri: string;
  title?: string;
  /** Covers a page that can't be loaded. A browser shows an error of its own. */
  failure: ReactElement;
  /** The page can't be loaded. A browser doesn't tell. */
  onFailure?: () => void;
  /** The first load has finished, well or badly. */
  onLoadEnd?: () => void;
  /** The phone has ended the page for its memory, as it does behind other apps, and the page begins anew. */
  onRestart?: () => void;
  /** Hears every page that the view comes to show: check who is speaking. */
  onMessage?: (message: PostedMessage) => void;
  /** Hands no address to the phone's system: one for a new window opens in the view, and a telephone number does nothing. */
  keepsEveryAddress?: boolean;
  /** Whether its pages may use the camera. */
  mayUseCamera?: boolean;
};
export type WebViewComponent = ComponentType<WebViewProps>;
