import { isWebLink } from '../core/webLinks.ts';
import { openUrl } from './links';
import { hasOwnScheme } from './ownScheme.ts';

/**
 * Opens what a web page leads to outside of itself. The app's own links are not for pages: they act at once, and a script
 * follows them without a tap. Other pages of our web sites open, such as our terms.
 */
export function openFromPage(address: string) {
  if (!hasOwnScheme(address) && !isWebLink(address)) void openUrl(address);
}
