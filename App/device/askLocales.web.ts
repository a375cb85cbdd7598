import type { Locale } from 'expo-localization';

type Known = Pick<Locale, 'languageCode' | 'languageScriptCode' | 'regionCode' | 'currencyCode' | 'decimalSeparator'>;

function read(tag: string): Known {
  let locale: Partial<Intl.Locale> = {};
  try {
    locale = new Intl.Locale(tag);
  } catch {
    // Browsers also list tags that they do not know themselves.
  }
  return {
    languageCode: locale.language ?? tag.split('-')[0] ?? null,
    languageScriptCode: locale.script ?? null,
    regionCode: locale.region ?? null,
    currencyCode: null,
    // Only for who asks: a browser's first formatted number takes a good part of the app's start.
    get decimalSeparator() {
      return (1.1).toLocaleString(locale.language && tag).charAt(1);
    },
  };
}

/** As the package for phones does, which formats numbers each time. */
export const askLocales = (): Known[] =>
  (navigator.languages?.length ? navigator.languages : [navigator.language || 'en-US']).map(read);
