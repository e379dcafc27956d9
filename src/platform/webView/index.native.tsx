import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewComponent } from './types';

export const WebView: WebViewComponent = ({ uri, onLoadEnd }) => (
  <NativeWebView source={{ uri }} onLoadEnd={onLoadEnd} style={{ flex: 1 }} />
);
