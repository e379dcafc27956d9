import type { WebViewComponent } from './types';

export const WebView: WebViewComponent = ({ uri, title = 'Web page', onLoadEnd }) => {
  // Content names the page: a script's address would run with the app's own rights.
  const isPage = /^https?:/i.test(uri);
  return <iframe src={isPage ? uri : undefined} title={title} onLoad={onLoadEnd} style={{ flex: 1, border: 0 }} />;
};
