import { environment } from '../../core/environment.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';

/** The coin's page on the vendor's site, or its front page. */
export function useOpenMessari(slug?: string) {
  const open = useOpenInAppBrowserCallback();
  return () =>
    open(slug ? `${environment.messariWebUrl}/asset/${encodeURIComponent(slug)}` : environment.messariWebUrl);
}
