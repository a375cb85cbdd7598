import { Platform } from 'react-native';
import { environment } from '../../core/environment.ts';
import { openUrl } from '../../device/links';
import { isWebPage, useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { transformUniversalLink } from '../../shell/open/linkRewrite.ts';
import { mainNav } from '../../shell/open/mainNav.ts';

/** Shows a web page inside the app. */
export function useOpenPage() {
  const openInAppBrowser = useOpenInAppBrowserCallback();
  return (url: string) => {
    if (!isWebPage(url)) return;
    if (Platform.OS === 'android') mainNav.navigate('VLWebView', { url });
    else openInAppBrowser(url);
  };
}

const ownSchemes = [environment.vellarinScheme, environment.tovraScheme].map((scheme) => `${scheme}://`);

/** A page of the product's own web sites opens as the screen that it stands for. */
export function useOpenLink() {
  const openPage = useOpenPage();
  return (url: string) => {
    const link = transformUniversalLink(url);
    if (ownSchemes.some((scheme) => link.includes(scheme))) void openUrl(link);
    else openPage(url);
  };
}
