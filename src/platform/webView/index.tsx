import type { WebViewComponent } from './types';

export const WebView: WebViewComponent = ({ uri, title = 'Web page', onLoadEnd }) => (
  <iframe src={uri} title={title} onLoad={onLoadEnd} style={{ flex: 1, border: 0 }} />
);
