import { useHelpCenterUrl } from '../../core/region/gates.ts';
import { useOpenUrlInAppBrowser } from './browser.ts';

/** A press handler that opens an article of the help centre by its number, which may name a place in it. Without a help centre nothing happens. */
export function useOpenHelpArticle(id: number | string) {
  const helpCenter = useHelpCenterUrl();
  return useOpenUrlInAppBrowser(helpCenter && `${helpCenter}hc/en-us/articles/${id}`);
}
