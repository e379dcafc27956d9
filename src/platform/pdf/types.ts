import type { ComponentType } from 'react';

export type PdfViewProps = { uri: string; title?: string; onError: (error: unknown) => void };
export type PdfViewComponent = ComponentType<PdfViewProps>;
