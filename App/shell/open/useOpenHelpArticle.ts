import { useHelpCenterUrl } from '../../core/region/gates.ts';
import { useOpenUrlInAppBrowser } from './browser.ts';

/** A press handler that opens an article of the help centre by its number. Without a help centre nothing happens. */
export function useOpenHelpArticle(id: number) {
  const helpCenter = useHelpCenterUrl();
  return useOpenUrlInAppBrowser(helpCenter && `${helpCenter}hc/en-us/articles/${id}`);
}
