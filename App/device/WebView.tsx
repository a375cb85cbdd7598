import { type ComponentType, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type WebViewProps as PlatformProps, WebView as PlatformWebView } from 'react-native-webview';
import { openFromPage } from './openFromPage.ts';
import { createAddressJudge } from './webAddress.ts';

export interface WebViewHandle {
  reload: () => void;
  goBack: () => void;
  /** In the page that is shown. */
  runScript: (script: string) => void;
}

/** Where a page may lead is decided here, for all pages. */
type Decided = 'onMessage' | 'onShouldStartLoadWithRequest' | 'originWhitelist' | 'setSupportMultipleWindows';

export interface WebViewProps extends Omit<PlatformProps, Decided | 'onError'> {
  ref?: Ref<WebViewHandle>;
  /** The page did not load, or the phone has ended it for want of memory and left it white. `reload` brings it back. */
  onError?: () => void;
  /**
   * Asked before an address loads, frames inside the page apart, and about those that the page came to in another way.
   * Links to other apps open there once it says yes. Those of this app never do.
   */
  mayLoad?: (address: string) => boolean;
  /** Nothing opens outside of the page: for what strangers have made, and nobody has chosen to visit. */
  isSealed?: boolean;
  /** Told often, also when nothing has changed. */
  onAddress?: (address: string, canGoBack: boolean) => void;
  /** What the page sends to `window.ReactNativeWebView`. The address is at least its site's. */
  onMessage?: (text: string, address: string) => void;
  /** Lets the page film and listen: for pages that were opened for it. */
  isFilming?: boolean;
}

interface PlatformHandle {
  reload: () => void;
  goBack: () => void;
  stopLoading: () => void;
  injectJavaScript: (script: string) => void;
}
// The package's own type leaves no properties over when its parameter is not given.
const PlatformPage = PlatformWebView as unknown as ComponentType<PlatformProps & { ref?: Ref<PlatformHandle> }>;

const isForWebView = (address: string) => /^(https?|about|blob|data):/i.test(address);

/** A web page inside a screen. */
export function WebView({
  ref,
  mayLoad,
  isSealed = false,
  onAddress,
  onMessage,
  onError,
  isFilming = false,
  ...props
}: WebViewProps) {
  const page = useRef<PlatformHandle>(null);
  const [judge] = useState(createAddressJudge);
  // Android shows nothing more in a view whose page it has ended: another one takes its place.
  const [view, setView] = useState(0);
  const isSpent = useRef(false);
  useImperativeHandle(ref, () => ({
    reload() {
      if (!isSpent.current) return page.current?.reload();
      isSpent.current = false;
      setView(view + 1);
    },
    goBack: () => page.current?.goBack(),
    runScript: (script) => page.current?.injectJavaScript(`${script}\ntrue;`),
  }));

  const report = ({ url, canGoBack }: { url: string; canGoBack: boolean }) => {
    onAddress?.(url, canGoBack);
    if (mayLoad && url && !judge.shown(url, mayLoad)) page.current?.stopLoading();
  };
  return (
    <PlatformPage
      key={view}
      ref={page}
      // An iPhone lets a site film without a second question; a foreign frame inside it has to ask.
      mediaCapturePermissionGrantType={isFilming ? 'grantIfSameHostElsePrompt' : 'deny'}
      onNavigationStateChange={report}
      onLoadProgress={({ nativeEvent }) => report(nativeEvent)}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url))}
      onError={onError}
      onContentProcessDidTerminate={onError}
      onRenderProcessGone={() => {
        isSpent.current = true;
        onError?.();
      }}
      // With any other list the package opens links to apps by itself, before it asks.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (mayLoad && isTopFrame !== false && !judge.beforeLoad(url, mayLoad)) return false;
        if (isForWebView(url)) return true;
        if (!isSealed) openFromPage(url);
        return false;
      }}
      // Android would open a window where nobody sees it, and hand its address to any app, this one included.
      setSupportMultipleWindows={false}
      {...props}
    />
  );
}
