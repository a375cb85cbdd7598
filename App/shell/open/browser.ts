import { openBrowser } from '../../device/browser';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export interface AppBrowserOptions {
  /** iOS: colour of the controls. */
  uiWebviewTintColor?: string;
  /** Colour of the bars. */
  uiWebviewBackground?: string;
  /** iOS: the view slides in from below. */
  safariFromBottom?: boolean;
  /** iOS: shows the text of the page alone. */
  safariReaderMode?: boolean;
  /** The address is opened as it is written: sites that keep their path behind a "#" need its slashes. */
  isEncoded?: boolean;
}

export const defaultAppBrowserOptions: AppBrowserOptions = {
  uiWebviewTintColor: '#ffffff',
  uiWebviewBackground: '#000000',
  safariFromBottom: true,
};

/** An address that is encoded already stays as it is. */
const once = (encoded: string) => encoded.replace(/%25(?=[0-9a-f]{2})/gi, '%');

export function encodeUrl(url: string): string {
  const hash = url.indexOf('#');
  if (hash < 0) return once(encodeURI(url));
  return `${once(encodeURI(url.slice(0, hash)))}#${once(encodeURIComponent(url.slice(hash + 1)))}`;
}

/** In the browser a server may also give an address that counts from the page's own. */
export const isWebPage = (url: string) => /^(https?:\/)?\//i.test(url);

/**
 * Shows a web page without leaving the app. Resolves when it was asked to open, not when it closes. Addresses come from
 * others, so anything but a web page is ignored: a script, a file, another app.
 */
export async function openUrlInAppBrowser(url: string, options = defaultAppBrowserOptions): Promise<void> {
  if (!isWebPage(url)) return;
  await openBrowser(options.isEncoded ? url : encodeUrl(url), {
    controlsColor: options.uiWebviewTintColor,
    barColor: options.uiWebviewBackground,
    fromBottom: options.safariFromBottom,
    readerMode: options.safariReaderMode,
  });
}

/** Opens any address in the theme's colours. Without an address nothing happens. */
export function useOpenInAppBrowserCallback() {
  const { background, foreground } = useThemeColors();
  return (url: string | null | undefined, options?: AppBrowserOptions) => {
    if (!url) return;
    const colors = { uiWebviewTintColor: foreground, uiWebviewBackground: background };
    openUrlInAppBrowser(url, { ...defaultAppBrowserOptions, ...colors, ...options });
  };
}

/** The same for one address that is known beforehand. */
export function useOpenUrlInAppBrowser(url: string | null | undefined) {
  const open = useOpenInAppBrowserCallback();
  return () => open(url);
}
