export interface PdfViewScreenParams {
  uri: string;
  showShareButton?: boolean;
  title?: string;
}

export function PdfViewScreen() {
  return null;
}
