import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { deviceInfo } from '../../device/info';
import type { WebViewHandle } from '../../device/WebView';
import { VendorPage } from '../../ui/pages/VendorPage.tsx';
import { isSameSite, originOf } from '../vendors/addresses.ts';
import { forgetScript, handOverScript } from './scripts.ts';
import { noteVisit } from './visits.ts';

interface Props {
  url: string;
  /** Of the exchange. */
  token: string;
  onUserFinish: () => void;
}

/** The exchange's own page, signed in as the app's user. */
export function JpKycWebView({ url, token, onUserFinish }: Props) {
  const navigation = useNavigation();
  const page = useRef<WebViewHandle>(null);
  const handOver = handOverScript(url, { deviceId: deviceInfo.uniqueId, authToken: token });
  const forget = () => page.current?.runScript(forgetScript(url));
  const forgetAtEnd = useEffectEvent(forget);
  useLayoutEffect(() => () => forgetAtEnd(), []);
  // Earlier still, when the screen closes: the view may go before it has run a script.
  useEffect(() => navigation.addListener('beforeRemove', () => forgetAtEnd()), [navigation]);
  // On an iPhone the page is private, and nothing can stay.
  const site = Platform.OS === 'ios' ? undefined : originOf(url);
  const [isNoted, setIsNoted] = useState(!site);
  useEffect(() => {
    // On a full phone the page opens all the same: mostly its end is an orderly one.
    const begin = () => setIsNoted(true);
    if (site) noteVisit(site).then(begin, begin);
  }, [site]);
  if (!isNoted) return null;
  return (
    <VendorPage
      url={url}
      page={page}
      isFilming
      injectedJavaScriptBeforeContentLoaded={`window.forceDesktopLayout = true; ${handOver} true;`}
      onLoadEnd={(event) => {
        // A browser does not tell where it is. The script looks itself, and the page may have moved on anyway.
        if (isSameSite(event?.nativeEvent.url ?? url, url)) page.current?.runScript(handOver);
      }}
      onMessage={(text, address) => {
        if (!text.startsWith('kyc_success') || !isSameSite(address, url)) return;
        // At once: what follows closes the page.
        forget();
        onUserFinish();
      }}
    />
  );
}
