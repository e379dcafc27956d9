import type { ComponentType, ReactElement } from 'react';

export type PdfViewProps = {
  uri: string;
  title?: string;
  /** Fills the view until the document is there. */
  loader: ReactElement;
  /** Opens what a link in the document names. A browser does that by itself. */
  onPressLink: (url: string) => void;
  onError: (error: unknown) => void;
};
export type PdfViewComponent = ComponentType<PdfViewProps>;
