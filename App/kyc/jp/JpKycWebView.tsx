import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { deviceInfo } from '../../device/info';
import type { WebViewHandle } from '../../device/WebView';
import { VendorPage } from '../../ui/pages/VendorPage.tsx';
import { isSameSite } from '../vendors/addresses.ts';
import { forgetScript, handOverScript } from './scripts.ts';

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
  // An iPhone's private view keeps nothing. Android's would keep the storage, and delete the whole app's cookies.
  const isPrivate = Platform.OS === 'ios';
  const handOver = handOverScript(url, { deviceId: deviceInfo.uniqueId, authToken: token });
  const forget = useEffectEvent(() => {
    if (!isPrivate) page.current?.runScript(forgetScript(url));
  });
  useLayoutEffect(() => () => forget(), []);
  // Earlier still, when the screen closes: the view may go before it has run a script.
  useEffect(() => navigation.addListener('beforeRemove', () => forget()), [navigation]);
  return (
    <VendorPage
      url={url}
      page={page}
      incognito={isPrivate}
      injectedJavaScriptBeforeContentLoaded={`window.forceDesktopLayout = true; ${handOver} true;`}
      onLoadEnd={(event) => {
        // A browser does not tell where it is. The script looks itself, and the page may have moved on anyway.
        if (isSameSite(event?.nativeEvent.url ?? url, url)) page.current?.runScript(handOver);
      }}
      onMessage={(text, address) => {
        if (text.startsWith('kyc_success') && isSameSite(address, url)) onUserFinish();
      }}
    />
  );
}
