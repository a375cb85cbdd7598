import { Platform } from 'react-native';
import { UniversalLinks } from '../../device/universalLinks.ts';
import { type AppBrowserOptions, openUrlInAppBrowser } from '../../shell/open/browser.ts';
import type { SignalNavigation } from './types.ts';

interface Link extends Pick<AppBrowserOptions, 'safariReaderMode' | 'uiWebviewTintColor' | 'uiWebviewBackground'> {
  url: string;
  navigation: SignalNavigation;
}

/** Opens a link of a signal in the app that claims it, else as a page inside this one. */
export async function openUrlWithUniversalLinkSupport({ url, navigation, ...options }: Link): Promise<void> {
  // Teams write these addresses. One that runs as a script, or opens a file, is no page.
  if (!/^https?:\/\//i.test(url)) return;
  try {
    await UniversalLinks.openURL(url);
  } catch {
    if (Platform.OS === 'android') navigation.navigate('VLWebView', { url });
    else await openUrlInAppBrowser(url, options);
  }
}
