import { WebView as NativeWebView } from 'react-native-webview';

import { isAndroid } from '@/platform/os';

import type { WebViewComponent } from './types';

const EVERY_ADDRESS = { originWhitelist: ['*'], setSupportMultipleWindows: false };

export const WebView: WebViewComponent = ({ uri, onLoadEnd, onMessage, keepsEveryAddress, mayUseCamera }) => (
  <NativeWebView
    {...(keepsEveryAddress && EVERY_ADDRESS)}
    source={{ uri }}
    // iOS asks the member; Android lets any page have what the app itself may use.
    geolocationEnabled={false}
    mediaCapturePermissionGrantType={isAndroid && !mayUseCamera ? 'deny' : 'prompt'}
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
