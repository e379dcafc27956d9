export interface WebViewScreenParams {
  uri: string;
  fragment?: string;
  showShareButton?: boolean;
  title?: string;
}

export function WebViewScreen() {
  return null;
}
