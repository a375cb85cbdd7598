import { isWebLink } from '../core/webLinks.ts';
import { openUrl } from './links';
import { hasOwnScheme } from './ownScheme.ts';

/** Pages made for Android name an app as "intent://pay#Intent;scheme=bank;end", which browsers alone can open. */
function readIntent(address: string) {
  const [target = '', intent] = address.split('#Intent;');
  const scheme = intent?.split(';').find((field) => field.startsWith('scheme='));
  return scheme && target.startsWith('intent:') ? `${scheme.slice(7)}${target.slice(6)}` : address;
}

/**
 * Opens what a web page leads to outside of itself. The app's own links are not for pages: they act at once, and a script
 * follows them without a tap. Other pages of our web sites open, such as our terms.
 */
export function openFromPage(link: string) {
  const address = readIntent(link);
  if (!hasOwnScheme(address) && !isWebLink(address)) void openUrl(address);
}
