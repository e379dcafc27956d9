import type { ComponentType } from 'react';

export type WebViewProps = {
  uri: string;
  title?: string;
  /** The first load has finished, well or badly. */
  onLoadEnd: () => void;
};
export type WebViewComponent = ComponentType<WebViewProps>;
