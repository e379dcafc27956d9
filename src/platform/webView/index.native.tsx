import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewComponent } from './types';

const EVERY_ADDRESS = { originWhitelist: ['*'], setSupportMultipleWindows: false };

export const WebView: WebViewComponent = ({ uri, onLoadEnd, onMessage, keepsEveryAddress }) => (
  <NativeWebView
    {...(keepsEveryAddress && EVERY_ADDRESS)}
    source={{ uri }}
    onLoadEnd={onLoadEnd}
    onMessage={
      onMessage &&
      (({ nativeEvent: { data, url } }) => {
        if (typeof data === 'string') onMessage({ text: data, url });
      })
    }
    style={{ flex: 1 }}
  />
);
