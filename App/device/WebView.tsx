import type { ComponentType, Ref } from 'react';
import { WebView as PlatformWebView, type WebViewProps } from 'react-native-webview';

export interface WebViewHandle {
  reload: () => void;
  goBack: () => void;
}

// The package's own type leaves no properties over when its parameter is not given.
/** A web page inside a screen. */
export const WebView = PlatformWebView as unknown as ComponentType<WebViewProps & { ref?: Ref<WebViewHandle> }>;
