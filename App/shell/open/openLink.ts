import { openUrl } from '../../device/links';
import { transformUniversalLink } from './linkRewrite.ts';

/** Opens a link, and those of our web sites inside the app: iPhones never hand an app its own, but open the browser. */
export const openLink = (url: string) => openUrl(transformUniversalLink(url));
