import { Platform } from 'react-native';
import { copyText } from '../../device/clipboard.ts';
import { openUrl } from '../../device/links';
import { showNotice } from '../../device/notice';
import { shareText } from '../../device/share.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import type { Translate } from '../../ui/locale/LocaleManager.ts';
import { shortenText } from '../shortenText.ts';

const SHORT_TITLE = 225;

export interface SharedArticle {
  title?: string;
  url: string;
}

const signed = (text: string) => `${text}\n\nvia @tovra_app\n\n`;

/** For a place where a post has little room. */
export const getShortMessage = ({ title = '' }: SharedArticle) => signed(shortenText(title, SHORT_TITLE));

const withQuery = (address: string, query: Record<string, string>) =>
  `${address}?${Object.entries(query)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&')}`;

async function copy({ url }: SharedArticle, t: Translate) {
  if (await copyText(url)) showNotice(t('linkCopiedToClipboard'));
  else showVLErrorBanner({});
}

function shareAnywhere({ title = '', url }: SharedArticle) {
  const message = signed(title);
  // Android's share sheet knows no address beside the text.
  const text = Platform.OS === 'android' ? { message: `${message}${url}` } : { message, url };
  return shareText({ title, subject: title, ...text });
}

/** Both networks' own apps answer to these addresses; without them, their web sites do. */
export const shareArticle = {
  Twitter: (article: SharedArticle) =>
    openUrl(withQuery('https://twitter.com/intent/tweet', { text: getShortMessage(article), url: article.url })),
  Facebook: ({ title = '', url }: SharedArticle) =>
    openUrl(withQuery('https://www.facebook.com/sharer/sharer.php', { u: url, quote: signed(title), t: title })),
  copy,
  more: shareAnywhere,
} as const;
