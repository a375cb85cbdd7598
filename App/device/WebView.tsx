import type { ComponentType, Ref } from 'react';
import { WebView as PlatformWebView, type WebViewProps } from 'react-native-webview';

export interface WebViewHandle {
  reload: () => void;
  goBack: () => void;
}

type Props = WebViewProps & { ref?: Ref<WebViewHandle> };

// The package's own type leaves no properties over when its parameter is not given.
const PlatformPage = PlatformWebView as unknown as ComponentType<Props>;

/** A web page inside a screen. It can neither film nor listen, unless whoever shows it says "prompt" or more. */
export const WebView = (props: Props) => <PlatformPage mediaCapturePermissionGrantType="deny" {...props} />;
