import { type RefObject, useEffect, useRef, useState } from 'react';
import { BackHandler } from 'react-native';

/** The back button steps back in the page while it can. Gives the setter for the web view's `canGoBack`. */
export function useAndroidWebViewBack(webView: RefObject<{ goBack(): void } | null>) {
  const canGoBack = useRef(false);
  const [setCanGoBack] = useState(() => (can: boolean) => {
    canGoBack.current = can;
  });
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!canGoBack.current) return false;
      webView.current?.goBack();
      return true;
    });
    return () => listener.remove();
  }, [webView]);
  return setCanGoBack;
}
