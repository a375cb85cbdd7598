import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';

export interface BrowserOptions {
  /** iOS: colour of the buttons. */
  controlsColor?: string;
  /** Colour of the bar. */
  barColor?: string;
  /** iOS: slides in from below instead of from the side. */
  fromBottom?: boolean;
  /** iOS: shows the text of the page alone. */
  readerMode?: boolean;
}

/** Shows a page over the app; in the browser, in a new tab. Resolves once it was asked to open, not when it closes. */
export async function openBrowser(url: string, options: BrowserOptions = {}): Promise<void> {
  const closed = openBrowserAsync(url, {
    controlsColor: options.controlsColor,
    toolbarColor: options.barColor,
    enableBarCollapsing: true,
    readerMode: options.readerMode ?? false,
    presentationStyle: options.fromBottom
      ? WebBrowserPresentationStyle.OVER_FULL_SCREEN
      : WebBrowserPresentationStyle.FULL_SCREEN,
  });
  closed.catch((error) => console.warn('The browser did not open', error));
}
