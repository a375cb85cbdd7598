/*
 * Words the time between two moments in the reader's language. `loadDistanceWords` must have
 * finished for a language before `formatDistance` can use it; until then, and for codes without a
 * loader, the text is English. Both work on `loaded`, which is keyed by the full code, so the two
 * Chinese scripts stay apart.
 */
import type { Locale } from 'date-fns';
import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';

/** There are no words in Tagalog: its readers get the English ones. */
const loaders: Record<string, () => Promise<Locale>> = {
  de: async () => (await import('date-fns/locale/de')).de,
  es: async () => (await import('date-fns/locale/es')).es,
  fr: async () => (await import('date-fns/locale/fr')).fr,
  id: async () => (await import('date-fns/locale/id')).id,
  it: async () => (await import('date-fns/locale/it')).it,
  ja: async () => (await import('date-fns/locale/ja')).ja,
  ko: async () => (await import('date-fns/locale/ko')).ko,
  nl: async () => (await import('date-fns/locale/nl')).nl,
  pl: async () => (await import('date-fns/locale/pl')).pl,
  pt: async () => (await import('date-fns/locale/pt')).pt,
  ru: async () => (await import('date-fns/locale/ru')).ru,
  th: async () => (await import('date-fns/locale/th')).th,
  tr: async () => (await import('date-fns/locale/tr')).tr,
  uk: async () => (await import('date-fns/locale/uk')).uk,
  'zh-Hans': async () => (await import('date-fns/locale/zh-CN')).zhCN,
  'zh-Hant': async () => (await import('date-fns/locale/zh-TW')).zhTW,
};
const loaded = new Map<string, Locale>();

/** True when new words came. */
export async function loadDistanceWords(language: string): Promise<boolean> {
  const load = loaded.has(language) ? undefined : loaders[language];
  if (!load) return false;
  // The import is awaited before `set` runs, so a failure rejects, stores nothing and can be tried
  // again.
  loaded.set(language, await load());
  return true;
}

/** "2 hours ago", "in 5 minutes"; without `suffix` only "2 hours". A value that is no date gives "". */
export function formatDistance(date: Date, now: Date, language: string, suffix: boolean): string {
  // date-fns throws a RangeError for an invalid date, so `now` has to be a valid one.
  if (Number.isNaN(date.getTime())) return '';
  return formatDistanceStrict(date, now, { addSuffix: suffix, locale: loaded.get(language) });
}
